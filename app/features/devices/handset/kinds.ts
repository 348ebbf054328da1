import { ProcessId } from '../../../core/constants';

/** The two kinds of claim, which the service tells apart by these ids. */
export const HANDSET = '1';
export const DATA_DEVICE = '2';

/** Claims for a handset, and those for a first and any further data device, are processes of their own. */
export function processOf({ request_for, request_type }: { request_for?: unknown; request_type?: unknown }) {
  if (String(request_for) === HANDSET) return ProcessId.mobileHandset;
  const isFurther = String(request_for) === DATA_DEVICE && String(request_type) === '2';
  return isFurther ? ProcessId.dataCommunication1 : ProcessId.dataCommunication;
}

/** What the organisation pays for a handset and for a data device at most. Others are entitled to none. */
export const ENTITLEMENT = new Map<string, [handset: string, dataDevice: string]>([
  ['Chairman & Managing Director', ['No Limit', 'No Limit']],
  ['Executive Director', ['25000', '3000']],
  ['Chief General Manager', ['25000', '3000']],
  ['General Manager', ['20000', '2500']],
  ['Deputy General Manager', ['15000', '1750']],
  ['Assistant General Manager', ['500', '500']],
  ['Manager', ['500', '500']],
]);

/* The documents of a claim: the field that holds one, and its title. Most differ between the kinds of claim. */
const bills = ['tele_bills', 'Bills'] as const;
const other = ['other', 'Other'] as const;
const proof = {
  [HANDSET]: ['proof_of_payment', 'Proof of payment made by concerned employee account'],
  [DATA_DEVICE]: ['bills_claim', 'Bills claim form (provisioned in TAVU application)'],
} as const;
const approval = {
  [HANDSET]: ['proof_of_buy_back', 'Proof of buy back of old handset, if issued earlier'],
  [DATA_DEVICE]: ['approval_of_ca', 'Approval of C/A in case of first claim (mapped in TAVU)'],
} as const;

/** Finds a document's field and title by the id of its type. Claims of either kind may have the ids of the other. */
export function documentOf(type: string, claimFor: unknown) {
  const kind = String(claimFor) === DATA_DEVICE ? DATA_DEVICE : HANDSET;
  if (type === '2678' || type === '2682') return bills;
  if (type === '2679' || type === '2683') return proof[kind];
  if (type === '2680' || type === '2684') return approval[kind];
  return type === '2681' ? other : undefined;
}
