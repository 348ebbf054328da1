import { observer } from 'mobx-react-lite';
import type { FieldList } from '../../../components/common/forms/fields';
import { FloatingActionButton } from '../../../components/common/frames/FloatingActionButton';
import { Loader } from '../../../components/common/frames/Loader';
import { FloatingRoom } from '../../../components/common/frames/room';
import { ProcessId } from '../../../core/constants';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { cell, lastingDocumentCell, statusCell } from '../../../workflow/requests/cells';
import { choice, longText, text } from '../../../workflow/requests/formFields';
import { type CardProps, OwnCard } from '../../../workflow/requests/RequestCard';
import type { RequestDescription } from '../../../workflow/requests/RequestDescription';
import { formScreen, RequestCards, waitingScreen } from '../../../workflow/requests/RequestScreens';
import { EditProfileModel } from './EditProfileModel';

const fields = (change: EditProfileModel): FieldList => [
  choice('request_type_id', 'Request For *', 'Enter details'),
  longText('remarks', 'Remarks *', 'Remarks', 500),
  { ...text('order_name', 'Document Name', 'Document Name'), isNotrequire: !change.needsDocument },
  { id: 'attachment', type: 'attachment', ErrorNotRequired: !change.needsDocument },
];

const type: RequestDescription<EditProfileModel> = {
  workflow: 'editProfile',
  process: ProcessId.editProfile,
  title: strings.Profile.editProfile,
  routes: { own: 'ProfileTab', form: 'EditFrom' },
  own: ({ ProfileStore }) => ProfileStore.profileList,
  waiting: ({ ProfileStore }) => ProfileStore.profileListMss,
  card: {
    own: [lastingDocumentCell('Attachment', 'doc_path', 'doc_name')],
    canEdit: () => false,
    waiting: [cell('Request Type: ', 'request_type_name'), cell('Office', 'office_name'), statusCell],
    waitingDate: ({ requestDate }) => requestDate,
  },
  approval: {},
  form: {
    Model: EditProfileModel,
    fields,
    title: 'Edit Profile',
    idIn: [],
    help: [],
    done: { add: 'Successfully apply edit profile.' },
  },
};

export const EditProfileMssScreen = waitingScreen(type);
export const EditProfileFormScreen = formScreen(type);

const drawCard = (card: CardProps) => <OwnCard {...card} type={type} />;

/** The employee's own requests to change the profile. */
export const EditProfileTab = observer(({ navigation }: Pick<ScreenProps, 'navigation'>) => {
  const list = useStores().ProfileStore.profileList;
  return (
    <>
      <FloatingRoom value>
        <RequestCards
          list={list}
          side="Ess"
          title={strings.Profile.editProfileTitle}
          drawCard={drawCard}
          navigation={navigation}
        />
      </FloatingRoom>
      <FloatingActionButton onActionPress={() => navigation.navigate(type.routes.form, { type: 'add' })} />
      <Loader loading={list.isBusy} />
    </>
  );
});
