import { reaction } from 'mobx';
import type { PickerOption } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { chooseStored, chosen } from '../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';
import type { Json } from '../../workflow/requests/rows';

interface Entry extends Json {
  event_id?: string | number;
  event_name?: string | null;
  eligibility_criteria?: string | null;
  remarks?: string | null;
  document_name?: string | null;
  document_path?: string | null;
  sc_participate_uniq_id?: string;
}

export class SportsAndCultureActivityDetails extends RequestModel<Entry> {
  protected readonly process = ProcessId.sportsAndCultureActivity;
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  events: PickerOption[] = [];
  eventStartDate = '';
  eventEndDate = '';
  eventVenue = '';
  eligibilityCriteria = '';
  remarks = '';
  supportiveDocumentAttachment: Attached | undefined = undefined;

  override async getRequest() {
    this.events = await this.options(ServiceEnum.eventList, 'event_name');
  }

  protected read() {
    return this.load<Entry>(`${ServiceEnum.sportsCulture}/${this.id}`, ({ data }) => data);
  }

  protected fill(entry: Entry) {
    chooseStored(this.events, entry.event_id, entry.event_name, entry);
    this.showOccasion(entry);
    this.eligibilityCriteria = entry.eligibility_criteria ?? '';
    this.remarks = entry.remarks ?? '';
    this.uniqueId = entry.sc_participate_uniq_id ?? '';
    this.supportiveDocumentAttachment = storedDocument(entry.document_path, entry.document_name);
  }

  override start() {
    reaction(
      () => chosen(this.events)?.value,
      () => this.showOccasion(chosen(this.events) ?? {}),
    );
  }

  protected check(mode: FormMode) {
    return this.mandatory(
      chosen(this.events)?.value,
      this.eligibilityCriteria,
      this.remarks,
      // a stored request may do without
      mode === 'edit' || this.supportiveDocumentAttachment,
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      event_id: chosen(this.events)?.value,
      eligibility_criteria: this.eligibilityCriteria,
      remarks: this.remarks,
      ...(await this.documentKeys(this.supportiveDocumentAttachment)),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.sportsCulture, body);
    const path = `${ServiceEnum.sportsCulture}/${this.uniqueId}`;
    return this.call('put', path, { ...body, primary_key: String(this.id) });
  }

  /** Shows the days and the venue of an event, which a stored request keeps too. */
  private showOccasion(event: Json) {
    this.eventStartDate = String(event.event_start_date ?? '');
    this.eventEndDate = String(event.event_end_date ?? '');
    this.eventVenue = String(event.event_venue ?? '');
  }
}
