import { useState } from 'react';
import { Images } from '../../../assets/Images';
import type { FieldList } from '../../../components/common/forms/fields';
import { ModelForm } from '../../../components/common/forms/ModelForm';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { date, document, infoBlock, lockAll, longText, text } from '../../../workflow/requests/formFields';
import type { RequestRow } from '../../../workflow/requests/rows';
import { MedicalAuthorizationDetails } from './MedicalAuthorizationDetails';

const { MedicalAuth } = strings;

const line = (id: string, headerName: string) => text(id, headerName, headerName);

const fields = (authorization: MedicalAuthorizationDetails): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, authorization.empId],
    ['Employee Name', Images.user, authorization.empName],
    ['Category', Images.office, authorization.categoryTitle],
    ['Division', Images.division, authorization.divisionName],
    ['Designation', Images.designation, authorization.designation],
    ['Basic Pay of Employee', Images.PayScale, authorization.basicSalery],
  ),
  date('requestDate', 'Issued Date *'),
  line('isEntitled', `${MedicalAuth.entitled}:`),
  line('medicalIdCardNo', MedicalAuth.cardNo),
  line('relationshipName', MedicalAuth.relationshipWithMember),
  line('memberDOB', MedicalAuth.memberDOB),
  line('hospitalName', MedicalAuth.hospitalName),
  longText('diseaseName', MedicalAuth.diseaseName, 'Enter Disease Details'),
  longText('remark', 'Initiator Remarks', 'Initiator Remarks'),
  document('attachment', strings.Common.attachment),
  document('farDocument', MedicalAuth.farDocument),
];

/** Shows an authorisation in full, as its card has loaded it. */
export function MedicalAuthFormScreen({ navigation, route }: ScreenProps<{ listData: RequestRow }>) {
  const stores = useStores();
  const [authorization] = useState(
    () => new MedicalAuthorizationDetails(stores, route.params.listData?.details ?? {}),
  );
  return (
    <ScreenFrame
      navigation={navigation}
      title={`View ${MedicalAuth.title}`}
      rightText={` ID - ${authorization.uniqueId}`}
    >
      <ModelForm type="view" model={authorization} fields={() => lockAll(fields(authorization))} />
    </ScreenFrame>
  );
}
