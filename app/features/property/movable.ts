import { Images } from '../../assets/Images';
import type { AuthStore } from '../../core/AuthStore';
import { dateFormat, today } from '../../core/dates';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import { infoBlock, note } from '../../workflow/requests/formFields';
import type { Property } from './questions';

const texts = strings.Property.Movable;

export const movable: Property = {
  name: 'movable',
  type: 'Movable Property',
  returns: ServiceEnum.MovableProperty,
  confirmations: ServiceEnum.movablePropertyConfirmation,
  questions: [
    { id: 'purpose', text: texts.purposeOfApplication },
    { id: 'is_acquired', text: texts.whetherProperty },
    { id: 'Probable_disposal_date', text: texts.probableDate },
    { id: 'probate_already_acquired', text: texts.theProperty },
    { id: 'property_description', text: texts.descriptionOfProperty },
    { id: 'Probable_disposal_purchase', text: texts.modelOfAcquisition },
    { id: 'sale_purchase_price', text: texts.salePrice },
    { id: 'finance_source', text: texts.otherSources, above: [texts.caseOfAcquisition] },
    { id: 'sanction_for_disposal', text: texts.caseOfDisposal },
    {
      id: 'name_address',
      text: texts.transactionArranged,
      above: [texts.nameAddress, texts.partyRelated, texts.didTheApplicant, texts.natureOfficial],
    },
    { id: 'sanction_gift', text: texts.caseOfAcquisitionGift },
    { id: 'other_factor', text: texts.relevantFact },
    { id: 'remark', text: texts.Remarks, placeHolder: 'Remarks' },
  ],
};

export const movableEmployee = (employee: AuthStore) =>
  infoBlock(
    ['Employee name', Images.user, employee.empName],
    ['Scale Of pay', Images.PayScale, employee.payOfScale],
    ['Request Date', Images.Leave, dateFormat(today())],
    ['Designation', Images.designation, employee.designationName],
    ['Present Pay', Images.division, employee.basicSalary],
  );

export const movableNotes = [
  { ...note('portions', texts.portionsRequirement), section: 'NOTE:' },
  note('sanction', texts.previousSanction),
];
