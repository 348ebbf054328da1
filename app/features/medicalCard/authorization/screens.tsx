import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { SearchText } from '../../../components/common/fields/SearchText';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { spacing } from '../../../core/theme';
import { cell, dateCell, documentCell, documentCells, statusCell } from '../../../workflow/requests/cells';
import { type CardProps, WaitingCard } from '../../../workflow/requests/RequestCard';
import type { WaitingDescription } from '../../../workflow/requests/RequestDescription';
import { ownScreen, RequestCards } from '../../../workflow/requests/RequestScreens';
import { DocumentType, documentsOf, entitlement } from './MedicalAuthorizationDetails';

const { Common, MedicalAuth } = strings;

export const MedicalAuthScreen = ownScreen({
  workflow: 'medicalAuth',
  title: MedicalAuth.title,
  routes: { form: 'medicalAuthorizationForm' },
  own: ({ MedicalCardStore }) => MedicalCardStore.medicalAuthorization,
  addsNone: true,
  card: { canEdit: () => false },
});

const waiting: WaitingDescription = {
  workflow: 'medicalAuth',
  title: MedicalAuth.title,
  waiting: ({ MedicalCardStore }) => MedicalCardStore.medicalAuthMss,
  card: {
    waiting: [
      cell(Common.Category, 'category_title'),
      cell(Common.Designation, 'designation_name'),
      cell(Common.Division, 'division_name'),
      cell(MedicalAuth.patientName, 'patient_name'),
      cell(MedicalAuth.relationshipWithMember, 'relationship_name'),
      dateCell(MedicalAuth.memberDOB, 'date_of_birth'),
      cell(MedicalAuth.basicPay, 'basic_amount'),
      cell(MedicalAuth.entitled, ({ details }) => entitlement(details?.is_entitled)),
      cell(MedicalAuth.hospitalName, 'hospital_name'),
      cell(MedicalAuth.cardNo, 'medical_card_number'),
      cell(MedicalAuth.diseaseName, 'disease_name', '100%'),
      statusCell,
      documentCells(({ details = {} }) => documentsOf(details), {
        [DocumentType.attachment]: Common.attachment,
        [DocumentType.far]: MedicalAuth.farDocument,
      }),
      documentCell('MIC Card', ({ details }) =>
        details?.documents ? { path: details.hr_letter_path, docName: 'MIC Card' } : undefined,
      ),
    ],
  },
  approval: { documents: true, hideRevert: true },
};

const drawCard = (card: CardProps) => <WaitingCard {...card} type={waiting} />;

/** The authorisations that wait for the manager, who can search them by their id or employee. */
export const MedicalAuthMssScreen = observer(({ navigation }: ScreenProps) => {
  const list = waiting.waiting(useStores());
  return (
    <ScreenFrame
      navigation={navigation}
      title={waiting.title}
      loading={list.isBusy}
      rightImage={Images.filter}
      rightText={Common.Filter}
      onFilterPress={() => list.openFilter()}
      isFiltered={list.isFiltered && !list.applied.search}
    >
      <View style={styles.search}>
        <SearchText label={MedicalAuth.searchText} onChange={(text) => list.search(text)} />
      </View>
      <RequestCards
        list={list}
        side="Mss"
        title={waiting.title}
        drawCard={drawCard}
        navigation={navigation}
      />
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({ search: { marginTop: -spacing[3], paddingHorizontal: spacing[4] } });
