import { autorun } from 'mobx';
import { readBound, writeBound } from '../../../core/bound';
import { ProcessId } from '../../../core/constants';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';
import { immovable } from '../immovable';
import { PropertyModel } from '../PropertyModel';
import type { Question } from '../questions';

const comments = immovable.questions.flatMap(({ comment }) => comment ?? []);

export class ImmovableReturn extends PropertyModel {
  protected readonly process = ProcessId.immovableProperty;
  protected readonly property = immovable;
  declare_1 = '0';
  private dossierId: unknown = '';

  protected override fill(stored: Json) {
    super.fill(stored, stored.declare_immovable_dossier_server_name);
    this.take(stored, comments);
    this.dossierId = stored.dossier_id;
  }

  override start() {
    autorun(() => {
      for (const question of immovable.questions)
        if (question.comment && !this.isOther(question)) writeBound(this, question.comment, '');
    });
  }

  /** "Others" has been chosen, and a text must say what that is. */
  isOther(question: Question): boolean {
    const { options = [], comment } = question;
    return !!comment && this.answerTo(question) === String(options.length - 1);
  }

  protected check(mode: FormMode) {
    if (mode === 'add' && !this.attachment) return 'Please Upload Document';
    const answers = immovable.questions.map((question) => this.answerTo(question));
    const shown = immovable.questions.filter((question) => this.isOther(question));
    const texts = shown.map(({ comment }) => readBound(this, comment));
    return this.mandatory(...answers, ...texts, this.declare_1 === '1' || undefined);
  }

  protected async send(mode: FormMode) {
    const body = {
      ...this.declared,
      ...this.answers(comments),
      declare_1: '1',
      declaration_1: '1',
      declare_immovable_uniq_id: this.row?.uniqueId ?? '',
      ...(await this.documentKeys(this.attachment, 'filename')),
    };
    if (mode === 'add') return this.call('post', immovable.returns, body);
    return this.call('put', immovable.returns, {
      ...body,
      dossier_id: this.dossierId,
      initiator_document: 1,
    });
  }
}
