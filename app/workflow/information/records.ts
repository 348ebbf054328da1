/*
 * Turns the server's records for the information lists into flat objects for the screens. Fields
 * pass through `text`, so null or an absent field becomes an empty string, while 0 stays "0". Each
 * model type is derived from what its reader returns, so changing a reader changes the type for
 * its users as well.
 */
import { dateFormat, formatDay } from '../../core/dates';
import type { Json } from '../requests/rows';

/*
 * The rows of the information lists, each as its screen needs it.
 */

const text = (value: unknown) => String(value ?? '');

/**
 * Expects the server's own day, not the output of `dateFormat`; the readers therefore hand the
 * same raw text to both.
 */
const weekday = (day: string) => formatDay(day, 'dddd');

export type HolidayModel = ReturnType<typeof readHoliday>;
export const readHoliday = (json: Json) => {
  const day = text(json.date_of_holiday);
  return {
    date: dateFormat(day),
    day: weekday(day),
    type: text(json.holiday_title),
    type_title: text(json.holiday_type_title),
  };
};

export type AttendanceListModel = ReturnType<typeof readAttendance>;
export const readAttendance = (json: Json) => {
  // Both the date and the weekday of an attendance come from `start`; the times of arrival and
  // leaving are separate fields.
  const day = text(json.start);
  return {
    date: dateFormat(day),
    day: weekday(day),
    type: text(json.title),
    inTime: text(json.in_time),
    outTime: text(json.out_time),
    totalHours: text(json.total_hours),
    shiftTitle: text(json.shift_title),
  };
};

export type CircularModel = ReturnType<typeof readCircular>;
export const readCircular = (json: Json) => ({
  uniqueId: text(json.circular_uniq_id),
  circularNo: text(json.circular_no),
  circularTitle: text(json.circular_title),
  dateOfIssue: text(json.date_of_issue),
  documentPath: text(json.document_path),
  documentName: text(json.document_name),
});

export type DocumentsLettersAttachmentsModel = ReturnType<typeof readServiceBookEntry>;
export const readServiceBookEntry = (json: Json) => ({
  uniqueId: text(json.service_book_uniq_id),
  processId: text(json.process_id),
  processName: text(json.process_name),
  createdDate: text(json.created_date),
  orderDoc: text(json.order_doc),
  orderDocName: text(json.order_doc_name),
});

export type PolicyModel = ReturnType<typeof readPolicy>;
export const readPolicy = (json: Json) => ({
  circular_number: text(json.circular_number),
  circular_title: text(json.circular_title),
  submission_date: text(json.submission_date),
  circular_dossier_doc_name: text(json.circular_dossier_doc_name),
  circular_dossier_path: text(json.circular_dossier_path),
});

/** What the employee would get on retiring today. What the server did not tell is absent. */
export interface UserBenefits {
  date_of_joining?: string;
  retirement_date?: string;
  /**
   * The figures are `unknown` because they are not converted here, so whoever calculates with them
   * has to check or convert them first.
   */
  years_of_service?: unknown;
  gratuity_amount?: unknown;
  leaveInCashment?: unknown;
}
