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

/** The documents of a claim by the ids of their types: the field that holds one, and its titles for either kind. */
const bills = ['tele_bills', 'Bills', 'Bills'] as const;
const proof = [
  'bills_claim',
  'Proof of payment made by concerned employee account',
  'Bills claim form (provisioned in TAVU application)',
] as const;
const approval = [
  'approval_of_ca',
  'Proof of buy back of old handset, if issued earlier',
  'Approval of C/A in case of first claim (mapped in TAVU)',
] as const;

export const DOCUMENTS = {
  2678: bills,
  2682: bills,
  2679: proof,
  2683: proof,
  2680: approval,
  2684: approval,
  2681: ['other', 'Other', 'Other'],
} as const;

export const documentOf = (type: string) => DOCUMENTS[Number(type) as keyof typeof DOCUMENTS];
