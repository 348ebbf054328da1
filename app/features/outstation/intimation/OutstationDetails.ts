import { reaction } from 'mobx';
import type { PickerOption } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import type { RootStore } from '../../../RootStore';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chooseByName, chooseStored, chosen, sessionOptions } from '../../../workflow/options';
import { type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';
import { explained } from '../explained';

interface Intimation {
  availed_from?: string;
  availed_to?: string;
  session_name?: string;
  reason?: string;
  outstation_from?: string;
  outstation_to?: string;
  comments?: string;
  address?: string;
  contact_detail?: string;
  outstation_intimation_uniq_id?: string;
}

/** With this reason people are away for some hours of the day. */
const HOURS_AWAY = '1';

export class OutstationDetails extends RequestModel<Intimation> {
  protected readonly process = ProcessId.outstationIntimation;
  protected override readonly explains = ['rule'] as const;
  from_date = '';
  to_date = '';
  session = sessionOptions();
  reason: PickerOption[] = [];
  outstationFromTime = '';
  outstationToTime = '';
  comment = '';
  address_Leave = '';
  contact_Details = '';
  withdraw = '';

  constructor(store: RootStore) {
    super(store);
    choose(this.session, '0');
  }

  get hasHours(): boolean {
    return String(chosen(this.reason)?.value) === HOURS_AWAY;
  }

  get needsComment(): boolean {
    return chosen(this.reason)?.label === 'Others';
  }

  override async getRequest() {
    this.reason = await this.options(ServiceEnum.LeaveReason, 'reason_title', 'reason_id');
    choose(this.reason, HOURS_AWAY);
  }

  protected read() {
    return this.load<Intimation>(`${ServiceEnum.OutstationIntimation}/${this.id}`);
  }

  protected fill(intimation: Intimation) {
    chooseByName(this.session, intimation.session_name);
    // the record has only the name of the reason, which may no longer be on offer
    const reason = this.reason.find(({ label }) => label === intimation.reason);
    chooseStored(this.reason, reason?.value ?? intimation.reason, intimation.reason);
    this.from_date = intimation.availed_from ?? '';
    this.to_date = intimation.availed_to ?? '';
    this.outstationFromTime = intimation.outstation_from ?? '';
    this.outstationToTime = intimation.outstation_to ?? '';
    this.comment = intimation.comments ?? '';
    this.address_Leave = intimation.address ?? '';
    this.contact_Details = intimation.contact_detail ?? '';
    this.uniqueId = intimation.outstation_intimation_uniq_id ?? '';
  }

  override start() {
    reaction(
      () => this.hasHours,
      (hasHours) => {
        if (!hasHours) this.outstationFromTime = this.outstationToTime = '';
      },
    );
  }

  protected check(mode: FormMode) {
    if (mode === 'withdraw') return undefined;
    if (this.needsComment && !this.comment) return 'Comment is mandatory for reason type Others';
    return this.mandatory(
      chosen(this.reason),
      this.from_date,
      this.to_date,
      this.address_Leave,
      this.contact_Details,
      !this.hasHours || this.outstationFromTime,
      !this.hasHours || this.outstationToTime,
    );
  }

  protected async send(mode: FormMode) {
    const path = ServiceEnum.OutstationIntimation;
    if (mode === 'withdraw')
      return this.call('post', `${path}/${this.id}/withdraw`, { withdraw_remarks: this.withdraw });
    const body = {
      from_date: this.from_date,
      to_date: this.to_date,
      session_nid: chosen(this.session)?.value,
      reason_id: chosen(this.reason)?.value,
      // the service wants no empty values of these
      outstation_from: this.outstationFromTime || undefined,
      outstation_to: this.outstationToTime || undefined,
      comment: this.comment || undefined,
      address: this.address_Leave,
      contact_details: this.contact_Details,
    };
    return explained(await this.call('post', path, body));
  }
}
