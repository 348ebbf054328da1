import { asList, isYes } from '../../../core/answers';
import { dashDate, toDay } from '../../../core/dates';
import { observeFields } from '../../../core/observeFields';
import type { RootStore } from '../../../RootStore';
import { ProtoTypeModel } from '../../../workflow/ProtoTypeModel';
import { type Attached, storedDocument } from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';

export const DocumentType = { attachment: '95', far: '2650' };

interface StoredDocument {
  auth_let_service_document_type_id?: string | number;
  document_path?: string;
  document_name?: string;
}

export const documentsOf = ({ documents }: { documents?: unknown }) =>
  asList(documents as StoredDocument[] | undefined).map((document) => ({
    type: String(document.auth_let_service_document_type_id),
    path: document.document_path,
    docName: document.document_name,
  }));

export const entitlement = (isEntitled: unknown) => (isYes(isEntitled) ? 'Yes' : 'No');

/** An authorisation of treatment as its employee reads it. It is made and changed elsewhere. */
export class MedicalAuthorizationDetails extends ProtoTypeModel {
  readonly uniqueId: string;
  requestDate: string;
  isEntitled: string;
  medicalIdCardNo: string;
  relationshipName: string;
  memberDOB: string;
  hospitalName: string;
  diseaseName: string;
  remark: string;
  attachment: Attached | undefined;
  farDocument: Attached | undefined;

  constructor(store: RootStore, record: Json) {
    super(store);
    const text = (key: string) => String(record[key] ?? '');
    /** Of several documents of a type the last one holds. */
    const document = (type: string) => {
      const found = documentsOf(record).findLast((candidate) => candidate.type === type);
      return storedDocument(found?.path, found?.docName);
    };
    this.uniqueId = text('serving_uniq_id');
    this.requestDate = toDay(record.request_date);
    this.isEntitled = entitlement(record.is_entitled);
    this.medicalIdCardNo = text('medical_card_number');
    this.relationshipName = text('relationship_name');
    this.memberDOB = dashDate(record.date_of_birth);
    this.hospitalName = text('hospital_name');
    this.diseaseName = text('disease_name');
    this.remark = text('remark');
    this.attachment = document(DocumentType.attachment);
    this.farDocument = document(DocumentType.far);
    observeFields(this);
  }
}
