import { reaction } from 'mobx';
import type { PickerOption, RadioOption } from '../../../components/common/forms/fields';
import { asList, type Flag, isYes, type Listed } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { dateFormat, slashDate, toDay } from '../../../core/dates';
import type { Id } from '../../../core/EmployeeRecord';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { chooseStored, chooseYesOrNo, chosen, toOption } from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { studyModes } from '../studyModes';

/** A course for which the employee was sanctioned before. */
interface FormerCourse {
  request_date?: string | null;
  course_type?: string | null;
  university_name?: string | null;
  course_status?: string | null;
}

interface Permission {
  request_date?: string;
  course_id?: Id;
  course_type?: string;
  other_text?: string | null;
  university_id?: Id;
  university_name?: string;
  other_university_name?: string | null;
  from_date?: string;
  to_date?: string;
  is_higher_studies_incentive?: Flag;
  is_regular?: Flag;
  prev_courses?: Listed<FormerCourse>;
  document_name?: string;
  document_path?: string;
  document_server_name?: string;
}

/** The former courses under the titles of their columns, as the service takes them back. */
const tableOf = (courses: Listed<FormerCourse>): Record<string, string>[] =>
  asList(courses).map((course) => ({
    'REQUESTED DATE': dateFormat(course.request_date),
    'COURSE NAME': course.course_type ?? '',
    'UNIVERSITY/INSTITUTION': course.university_name ?? '',
    'COURSE STATUS': course.course_status ?? '',
  }));

/** The request for permission to pursue a course. */
export class HigherStudyPermission extends RequestModel<Permission> {
  protected readonly process = ProcessId.higherStudyEr;
  protected override readonly explains = ['rule'] as const;
  protected override readonly namesChoices = true;
  request_date = this.presentDay;
  course_id: PickerOption[] = [];
  other_text = '';
  university_id: PickerOption[] = [];
  other_university_name = '';
  from_date = '';
  to_date = '';
  duration = '';
  multiRadio: RadioOption[] = studyModes(true, false);
  is_higher_studies_incentive = [toOption('Yes', '1'), toOption('No', '0')];
  detailsArra: ReturnType<typeof tableOf> = [];
  remarks = '';
  attachment: Attached | undefined = undefined;
  /** The fields for names that the lists lack. Once open they stay. */
  hasCourseName = false;
  hasUniversityName = false;

  /** The course is none of the list. */
  get isOtherCourse(): boolean {
    return chosen(this.course_id)?.label === 'Others';
  }

  get isOtherUniversity(): boolean {
    return chosen(this.university_id)?.label === 'Other';
  }

  override async getRequest() {
    const [courses, universities, former] = await Promise.all([
      this.options(ServiceEnum.HigherStudiesCourseType, 'course_type'),
      this.options(ServiceEnum.HigherStudiesUniversity, 'university_name'),
      this.ask<{ data?: { prev_courses?: Listed<FormerCourse> } | null }>(ServiceEnum.ErPrevCourse),
    ]);
    this.course_id = courses;
    this.university_id = [...universities, toOption('Other', '-1')];
    this.detailsArra = tableOf(former?.data?.prev_courses);
  }

  protected read() {
    return this.load<Permission>(`${ServiceEnum.NocHigherStudies}/${this.id}`, ({ data }) => data);
  }

  protected fill(request: Permission) {
    this.take(request, ['other_text', 'other_university_name', 'duration', 'remarks']);
    this.request_date = toDay(request.request_date) || this.presentDay;
    this.from_date = toDay(request.from_date);
    this.to_date = toDay(request.to_date);
    this.hasCourseName = !!this.other_text;
    this.hasUniversityName = !!this.other_university_name;
    chooseStored(this.course_id, request.course_id, request.course_type);
    chooseStored(this.university_id, request.university_id, request.university_name);
    chooseYesOrNo(this.is_higher_studies_incentive, request.is_higher_studies_incentive);
    if (!this.detailsArra.length) this.detailsArra = tableOf(request.prev_courses);
    const isRegular = isYes(request.is_regular);
    this.multiRadio = studyModes(isRegular, !isRegular);
    const { document_path, document_name, document_server_name } = request;
    this.attachment = storedDocument(document_path, document_name, document_server_name);
  }

  override start() {
    reaction(
      () => [this.isOtherCourse, this.isOtherUniversity],
      ([isOtherCourse, isOtherUniversity]) => {
        this.hasCourseName ||= !!isOtherCourse;
        this.hasUniversityName ||= !!isOtherUniversity;
      },
      { fireImmediately: true },
    );
    reaction(
      () => this.from_date,
      () => {
        this.to_date = '';
      },
    );
    reaction(
      () => this.from_date && this.to_date && durationOf(this.from_date, this.to_date),
      (duration) => {
        this.duration = duration || this.duration;
      },
    );
  }

  protected check() {
    return this.mandatory(
      this.request_date,
      chosen(this.course_id),
      !this.isOtherCourse || this.other_text,
      chosen(this.university_id),
      !this.isOtherUniversity || this.other_university_name,
      this.from_date,
      this.to_date,
      chosen(this.is_higher_studies_incentive),
    );
  }

  protected async send(mode: FormMode) {
    const isDistance = this.multiRadio.some(({ name, selected }) => name === 'Distance' && selected);
    const body = {
      request_date: slashDate(this.request_date),
      course_id: String(chosen(this.course_id)?.value),
      other_text: this.other_text || undefined,
      university_id: String(chosen(this.university_id)?.value),
      other_university_name: this.other_university_name || undefined,
      from_date: slashDate(this.from_date),
      to_date: slashDate(this.to_date),
      is_higher_studies_incentive: chosen(this.is_higher_studies_incentive)?.value,
      detailsArra: this.detailsArra,
      remarks: this.remarks || undefined,
      is_regular: !isDistance,
      is_distance: isDistance,
      is_part_time: isDistance,
      ...(await this.documentKeys(this.attachment, 'filename')),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.NocHigherStudies, body);
    return this.call('put', `${ServiceEnum.NocHigherStudies}/${this.uniqueId}`, {
      ...body,
      primary_key: this.row?.id,
    });
  }
}

/** The whole years and months between two days, counted as if the first were 1 January 1970. */
function durationOf(from: string, to: string): string {
  const span = new Date(Date.parse(to) - Date.parse(from));
  return `${span.getUTCFullYear() - 1970} Years ${span.getUTCMonth()} Months `;
}
