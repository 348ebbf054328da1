import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Form } from '../../components/common/forms/Form';
import { FormFooterButton } from '../../components/common/forms/FormFooterButton';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import type { FormHandle } from '../../components/common/forms/formHandle';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import type { RootStore } from '../../core/RootStore';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { showToast } from '../../core/Utils';
import { bindFields } from './formFields';
import type { FormScreenDescription } from './RequestDescription';
import type { FormMode, RequestModel } from './RequestModel';
import type { RequestRow } from './rows';

interface Params {
  type: FormMode;
  /** The employee's own request, except when adding. */
  listData: RequestRow;
}

interface Props extends ScreenProps<Params> {
  type: FormScreenDescription<RequestModel>;
}

interface OpenForm {
  model: RequestModel;
  fields: FieldDescriptor[];
}

const VERBS = { add: 'Apply', edit: 'Edit', view: 'View', withdraw: 'Withdraw' };

const SEND = {
  add: strings.Leave.ActionHistory.submit,
  edit: strings.Common.update,
  withdraw: strings.Common.withdraw,
};

/** The form of one type of request: applies for, edits, shows or withdraws one. */
export const RequestForm = observer(({ type, navigation, route }: Props) => {
  const { type: mode = 'add', listData } = route.params;
  const id = listData && Number(listData.id);
  const stores = useStores();
  const { loaded: open, isLoading, retry } = useLoaded(() => prepare(type, stores, mode, id));
  const form = useRef<FormHandle>(null);

  const [send] = useOnePress(async () => {
    if (!open || mode === 'view') return;
    // has every field show what it lacks
    if (!type.form.hidesFieldErrorsIn?.includes(mode)) form.current?.getForm();
    const result = await open.model.save(mode, id);
    if (!result.status) return showToast(result.message);
    await type.own(stores).reload();
    navigation.navigate(type.routes.own);
    showToast(type.form.done[mode] ?? '', 'success');
  });

  const showsId = mode !== 'add' && !(mode === 'edit' && type.form.hidesIdInEdit);
  return (
    <ScreenFrame
      navigation={navigation}
      title={`${VERBS[mode]} ${type.form.title ?? type.title}`}
      rightText={open && showsId ? ` ID - ${open.model.uniqueId}` : undefined}
      loading={isLoading || type.own(stores).isBusy}
      help={[type.process]}
    >
      {retry && <LoadFailed onRetry={retry} />}
      {open && (
        <Form
          type={mode}
          formData={shownFields(type, open, mode)}
          handleRef={(handle) => {
            form.current = handle;
          }}
          renderFooterComponent={
            mode !== 'view' && (
              <FormFooterButton
                firstButton={strings.Common.cancel}
                firstButtonClick={navigation.goBack}
                secondButton={SEND[mode]}
                secondButtonClick={send}
              />
            )
          }
        />
      )}
    </ScreenFrame>
  );
});

/** Builds the request behind the form, loads the stored one, and binds the fields to it. */
async function prepare(
  { form }: FormScreenDescription<RequestModel>,
  stores: RootStore,
  mode: FormMode,
  id: number | undefined,
): Promise<OpenForm | undefined> {
  const model = new form.Model(stores);
  await model.getRequest();
  if (mode !== 'add' && !(id !== undefined && (await model.getDetails(id)))) return undefined;

  const fields = bindFields(form.fields, model, form.info?.(model));
  if (mode === 'view' || mode === 'withdraw') {
    for (const field of fields) field.editable = true;
  }
  form.arrange?.(fields, model, mode);
  return { model, fields };
}

function shownFields(
  { form }: FormScreenDescription<RequestModel>,
  { model, fields }: OpenForm,
  mode: FormMode,
) {
  const hidden = form.hidden?.(model, mode) ?? [];
  return hidden.length ? fields.filter(({ id = '' }) => !hidden.includes(id)) : fields;
}
