/*
 * Serves medical authorizations for reading only: a paged list for managers and a view of a single
 * one. The requests all come from samples, spread over the lives declared here, and both routes
 * read them through the same requests object. The list narrows by manager, status and dates, then
 * by search text, and cuts out a page last. The view joins the stored data with the applicant's
 * particulars, a dependant as patient and a fixed set of documents.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { slashedDate } from '../../dates';
import { expect } from '../../expect';
import { familyOf } from '../../family';
import { described, signIns } from '../../people';
import { defineRequests, managerRow, type SampleLife } from '../../workflow';

/**
 * The view spreads this data whole into its answer, so a field added here shows up there.
 */
interface Authorization {
  hospital_name: string;
  disease_name: string;
  remark: string;
}

/**
 * Gives fifteen lives: one fixed entry with an endless passed, and fourteen whose ages fall in
 * steps of two from 28 to 2. The people repeat every five entries, so index 5 is 100110 again.
 */
const lives: SampleLife[] = [
  { by: signIns.employee.id, age: 30, passed: Number.POSITIVE_INFINITY },
  ...Array.from({ length: 14 }, (_, index) => ({
    by: ['100110', '100111', '100112', signIns.noMpin.id, signIns.employee.id][index % 5] ?? '',
    age: 28 - 2 * index,
    // one for each manager, the others for the first
    passed: index < 3 ? index : 0,
  })),
];

/** They are made on paper: there is no way to apply for one or to change it. */
const requests = defineRequests<Authorization>({
  process: ProcessId.medicalAuthorization,
  name: 'Medical Authorization',
  prefix: 'AL',
  lives,
  samples: [
    { hospital_name: 'City Hospital', disease_name: 'Cataract', remark: 'Surgery on advice of the officer' },
    { hospital_name: 'Heart Institute', disease_name: 'Angina', remark: 'Angiography' },
  ],
});

/**
 * The name is split off and returns as document_name and inside the path: far.pdf gives
 * samples/far.pdf. Every view answers with this same array.
 */
const documents = [
  { auth_let_service_document_type_id: '95', name: 'recommendation.pdf' },
  { auth_let_service_document_type_id: '2650', name: 'far.pdf' },
  { auth_let_service_document_type_id: '96', name: 'internal.pdf' },
].map(({ name, ...document }) => ({
  ...document,
  document_name: name,
  document_path: `samples/${name}`,
}));

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.MedicalAuthList}`]: ({ employee, query }) => {
      const { start, rowPerPage, search, status_id, from_date, to_date } = expect(query, {
        start: 'number',
        rowPerPage: 'number',
        search: 'text?',
        status_id: 'number?',
        from_date: 'DD/MM/YYYY?',
        to_date: 'DD/MM/YYYY?',
      });
      // A missing status becomes an empty string, not the text "undefined". The search is
      // case-sensitive and matches part of the request's unique id or the applicant's id.
      const found = requests
        .forManager(employee, { status: String(status_id ?? ''), from: from_date, to: to_date })
        .filter((job) => !search || `${job.uniqueId} ${job.employee.id}`.includes(String(search)));
      const names = { uniqueId: 'auth_letter_serving_uniq_id', process_status_name: 'status' };
      // The total is counted before the page is cut, so the caller can work out the number of
      // pages. With 15 found, a start of 10 and 10 rows per page, data holds 5 rows while
      // totalCount stays 15.
      return ok({
        totalCount: found.length,
        data: found
          .slice(Number(start), Number(start) + Number(rowPerPage))
          .map((job) => managerRow(job, employee, names)),
      });
    },
    [`GET ${ServiceEnum.MedicalAuthView}`]: ({ employee, query }) => {
      const { serving_request_id } = expect(query, { serving_request_id: 'number' });
      // The signed-in employee is passed along to open the request, but everything shown below
      // comes from job.employee, the applicant. Mixing the two would show a manager's own family
      // and pay.
      const job = requests.open(serving_request_id, employee);
      // The first dependant in the family stands as the patient. Without one, the three patient
      // fields are undefined and the view still answers.
      const patient = familyOf(job.employee).find(({ is_dependent }) => is_dependent);
      return ok({
        ...described(job.employee),
        ...job.data,
        category_title: 'General',
        basic_amount: job.employee.basic,
        patient_name: patient?.family_mem_name,
        relationship_name: patient?.relationship_name,
        date_of_birth: patient?.date_of_birth,
        is_entitled: '1',
        medical_card_number: `MIC-${job.employee.master}`,
        request_date: slashedDate(job.date),
        serving_uniq_id: job.uniqueId,
        documents,
        hr_letter_path: 'samples/card.pdf',
      });
    },
  },
};
