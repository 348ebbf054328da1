import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Images } from '../../../assets/Images';
import { useLoaded } from '../../../components/common/basics/useLoaded';
import { LoadFailed } from '../../../components/common/cards/LoadFailed';
import { FormFooterButton } from '../../../components/common/forms/FormFooterButton';
import type { FieldList } from '../../../components/common/forms/fields';
import type { FormHandle } from '../../../components/common/forms/formHandle';
import { ModelForm } from '../../../components/common/forms/ModelForm';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { Id } from '../../../core/EmployeeRecord';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { infoBlock, lockedIf, text } from '../../../workflow/requests/formFields';
import { useSaving } from '../../../workflow/requests/useSaving';
import { answerId, SurveyParticipateForm } from './SurveyParticipateForm';

/** A survey to answer comes by its id, one to read as the row of the list. */
interface Params {
  type: 'edit' | 'view';
  id: Id;
  listData: { id: Id };
}

const { cancel, submit } = strings.Leave.ActionHistory;

const fields = (survey: SurveyParticipateForm, isView: boolean): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, survey.empId],
    ['Employee name', Images.user, survey.empName],
    ['Designation', Images.designation, survey.designation],
    ['Division', Images.division, survey.divisionName],
    ['Office', Images.office, survey.office],
  ),
  ...survey.questions.map((question, position) =>
    lockedIf(isView, {
      ...text(answerId(position), question.question ?? '', 'Enter Details'),
      docName: question.question_doc_name ?? undefined,
      docPath: question.question_doc_path ?? undefined,
    }),
  ),
];

/** Asks an employee the questions of a survey, or shows the answers given. */
export const SurveyParticipateFormScreen = observer(({ navigation, route }: ScreenProps<Params>) => {
  const { type, listData, id = listData?.id ?? '' } = route.params;
  const isView = type === 'view';
  const stores = useStores();
  const list = stores.SurveyStore.surveyParticipate;
  const { loaded, isLoading, retry } = useLoaded(() => new SurveyParticipateForm(stores, id).open(isView));
  const handle = useRef<FormHandle>(null);
  const saving = useSaving(list, navigation, 'surveyParticipate');
  const send = (survey: SurveyParticipateForm) =>
    saving(async () => {
      // has every field show what it lacks
      handle.current?.getForm();
      return survey.isAnswered ? survey.save() : undefined;
    }, '');
  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Survey.SurveyParticipate.title}
      loading={isLoading || list.isBusy}
    >
      {retry && <LoadFailed onRetry={retry} />}
      {loaded && (
        <ModelForm
          type={type}
          model={loaded.answers}
          fields={() => fields(loaded, isView)}
          handleRef={handle}
          renderFooterComponent={
            !isView &&
            loaded.questions.length > 0 && (
              <FormFooterButton
                firstButton={cancel}
                firstButtonClick={navigation.goBack}
                secondButton={submit}
                secondButtonClick={() => send(loaded)}
              />
            )
          }
        />
      )}
    </ScreenFrame>
  );
});
