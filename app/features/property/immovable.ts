import { Images } from '../../assets/Images';
import type { AuthStore } from '../../core/AuthStore';
import { dateFormat, today } from '../../core/dates';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import { type InfoLine, infoBlock } from '../../workflow/requests/formFields';
import type { Property } from './questions';

const texts = strings.ImmovablePropertyConfirmation;

export const immovable: Property = {
  name: 'immovable',
  type: 'Immovable Property',
  returns: ServiceEnum.ImmovableProperty,
  confirmations: ServiceEnum.immovablePropertyConfirmation,
  questions: [
    { id: 'purpose', text: texts.purpose },
    { id: 'is_acquired', text: texts.isAcquired },
    { id: 'probate_date', text: texts.probateDate, isDay: true },
    {
      id: 'acquisition_mode',
      storedAs: 'acquisition_mode_id',
      text: texts.acquisitionMode,
      options: ['Inherited Property', 'Gift by relative', 'Friends Outright Purchase', 'Others'],
    },
    { id: 'location_detail', text: texts.locationDetail },
    { id: 'property_description', text: texts.propertyDescription },
    {
      id: 'hold_type_id',
      text: texts.holdType,
      options: ['Free Hold', 'Lease Hold', 'Others'],
      comment: 'hold_type_comment',
    },
    { id: 'applicant_share', text: texts.applicantShare },
    { id: 'exclusive_transaction', text: texts.exclusiveTransaction },
    { id: 'sale_purchase_price', text: texts.salePurchasePrice },
    {
      id: 'finance_source',
      text: texts.financeSource,
      options: [
        'Personal Savings',
        'Finance from Bank/Financial Institute ',
        'Gifts from parents, Close relatives',
        'Others',
      ],
      comment: 'finance_source_comment',
    },
    { id: 'personal_saving', text: texts.personalSaving },
    { id: 'other_source', text: texts.otherSource },
    { id: 'sanction_for_disposal', text: texts.sanctionForDisposal },
    { id: 'name_address', text: texts.nameAddress },
    { id: 'party_related', text: texts.partyRelated },
    { id: 'previous_official_dealing', text: texts.previousOfficialDealing },
    { id: 'transaction_arrangement', text: texts.transactionArrangement },
    { id: 'sanction_43', text: texts.sanction },
    { id: 'other_factor', text: texts.otherFactor },
  ],
};

/** A confirmation knows others of two kinds. */
export const confirmedImmovable: Property = {
  ...immovable,
  questions: immovable.questions.map((question) =>
    question.id === 'acquisition_mode'
      ? { ...question, options: [...(question.options ?? []), 'Others'] }
      : question,
  ),
};

export const declarations = {
  first:
    'I <EMP_NAME> hereby intimate the proposed aquisition/disposal of property by me as detailed above. I declare that the particulars given above are true',
  second:
    'I <EMP_NAME> hereby intimate the proposed aquisition/disposal of property by me as detailed above declare that the particulars given above are true',
};

/** Who declares. Each form has the last particulars in an order of its own. */
export function immovableEmployee(employee: AuthStore, form: 'return' | 'confirmation') {
  const designation: InfoLine = ['Designation', Images.designation, employee.designationName];
  const pay: InfoLine[] = [
    ['Scale Of pay', Images.PayScale, employee.payOfScale],
    ['Present pay', Images.division, employee.basic_salary],
  ];
  return infoBlock(
    ['Request Type', Images.office, immovable.type],
    ['Request Date', Images.Leave, dateFormat(today())],
    ['Employee name', Images.user, employee.empName],
    ...(form === 'return' ? [...pay, designation] : [designation, ...pay]),
  );
}
