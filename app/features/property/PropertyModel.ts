import { readBound, writeBound } from '../../core/bound';
import { chosen } from '../../workflow/options';
import { type Attached, RequestModel, storedDocument } from '../../workflow/requests/RequestModel';
import type { Json } from '../../workflow/requests/rows';
import { employeeKeys } from './employee';
import { type Property, type Question, storedAnswer } from './questions';

/** A property return, or the confirmation of one: answers to questions, and a document. */
export abstract class PropertyModel extends RequestModel<Json> {
  protected abstract readonly property: Property;
  protected override readonly needs = ['master', 'housing'] as const;
  attachment: Attached | undefined = undefined;

  protected read(): Promise<Json> {
    return this.loadReturn(this.id);
  }

  protected loadReturn(id: unknown): Promise<Json> {
    return this.load(`${this.property.returns}/${id}`, ({ 0: stored }) => stored);
  }

  protected fill(stored: Json, documentServer?: unknown) {
    const { name, questions } = this.property;
    for (const question of questions) writeBound(this, question.id, storedAnswer(question, stored));
    this.attachment = storedDocument(
      stored[`declare_${name}_dossier_path`],
      stored[`declare_${name}_dossier_doc_name`],
      documentServer,
    );
    const key = `declare_${name}_uniq_id`;
    this.uniqueId = String(stored[key] || this.row?.raw[key] || '');
  }

  /** Who declares, and the answers. */
  protected get declared(): Record<string, unknown> {
    const answers = this.property.questions.map((question) => [question.id, this.answerTo(question)]);
    return { ...employeeKeys(this.store.AuthStore, this.property), ...Object.fromEntries(answers) };
  }

  protected answerTo({ id }: Question): unknown {
    const answer = readBound(this, id);
    return (Array.isArray(answer) ? chosen(answer)?.value : answer) ?? '';
  }
}
