import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Form, type FormHandle } from '../../components/common/Form';
import { FormFooterButton } from '../../components/common/FormFooterButton';
import type { FieldDescriptor } from '../../components/common/fields';
import { ScreenFrame } from '../../components/common/ScreenFrame';
import { Text } from '../../components/common/Text';
import { useOnePress } from '../../components/common/useOnePress';
import type { ScreenProps } from '../../core/navigation';
import type { RootStore } from '../../core/RootStore';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import type { RequestDescription } from './defineRequest';
import type { FormMode, RequestModel } from './RequestModel';
import type { RequestRow } from './rows';

interface Params {
  type: FormMode;
  /** The employee's own request, except when adding. */
  listData: RequestRow;
}

interface Props extends ScreenProps<Params> {
  type: RequestDescription<RequestModel>;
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
  const [open, setOpen] = useState<OpenForm | 'failed'>();
  const form = useRef<FormHandle>(null);

  useEffect(() => {
    void prepare(type, stores, mode, id).then(setOpen);
  }, []);

  const [send] = useOnePress(async () => {
    if (!open || open === 'failed' || mode === 'view') return;
    const result = await open.model.save(mode, id, form.current?.getForm() ?? {});
    if (!result.status) return showToast(result.message);
    await type.own(stores).reload();
    navigation.navigate(type.routes.own);
    showToast(type.form.done[mode] ?? '', 'success');
  });

  const openForm = open === 'failed' ? undefined : open;
  return (
    <ScreenFrame
      navigation={navigation}
      title={`${VERBS[mode]} ${type.form.title}`}
      rightText={mode === 'add' || !openForm ? undefined : ` ID - ${openForm.model.uniqueId}`}
      loading={!open || type.own(stores).isBusy}
      help={[type.process]}
    >
      {open === 'failed' && (
        <View style={styles.failed}>
          <Text>Something went wrong. This request could not be loaded.</Text>
        </View>
      )}
      {openForm && (
        <Form
          type={mode}
          formData={shownFields(type, openForm, mode)}
          handleRef={(handle) => {
            form.current = handle;
          }}
          onChangeWithId={(field, value) =>
            type.form.onChange?.(field, value, openForm.model, openForm.fields)
          }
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
  { form }: RequestDescription<RequestModel>,
  stores: RootStore,
  mode: FormMode,
  id: number | undefined,
): Promise<OpenForm | 'failed'> {
  const model = new form.Model(stores);
  await model.getRequest();
  if (mode !== 'add' && !(id !== undefined && (await model.getDetails(id)))) return 'failed';

  const fields = observable([...form.fields]);
  const info = form.info(model, mode);
  const isLocked = mode === 'view' || mode === 'withdraw';
  for (const field of fields) {
    field.model = model;
    if (isLocked) field.editable = true;
    if (field.type === 'View') {
      field.data.forEach((item, position) => {
        item.Name = info[position];
      });
    }
  }
  form.arrange?.(fields, model, mode);
  return { model, fields };
}

function shownFields(
  { form }: RequestDescription<RequestModel>,
  { model, fields }: OpenForm,
  mode: FormMode,
) {
  const hidden = form.hidden?.(model, mode) ?? [];
  return hidden.length ? fields.filter(({ id = '' }) => !hidden.includes(id)) : fields;
}

const styles = StyleSheet.create({ failed: { padding: spacing[5] } });
