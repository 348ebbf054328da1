import { asList, asRecord } from '../../../core/answers';
import { wholePart } from '../../../core/Utils';
import type { Json } from '../../../workflow/requests/rows';

/** A bill as the service keeps it, its months as MM/YYYY. */
interface StoredBill {
  newspapername?: string;
  bill_amount?: string | number;
  for_period?: string;
  to_period?: string;
}

/** A newspaper claim as the service keeps it, with its bills. */
export interface NewspaperClaim extends Json {
  newspapers: StoredBill[];
  /** The sum of the bills. */
  totalAmount: number;
}

/** Finds a claim in its answer, where the bills stand beside the record. */
export function readNewspapers({ detail, newspaperAllowance }: Json): NewspaperClaim | undefined {
  const claim = detail ? asRecord(Object(detail)) : undefined;
  const newspapers: StoredBill[] = asList(Object(newspaperAllowance));
  const totalAmount = newspapers.reduce((total, { bill_amount }) => total + wholePart(bill_amount), 0);
  return claim && { ...claim, newspapers, totalAmount };
}
