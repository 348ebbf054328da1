/*
 * Loads a request into a fresh model, draws the fields its type describes, and saves what was
 * entered. The mode from the route decides the title, whether the fields are locked and which
 * buttons there are. A save runs through `useSaving`, which gets the work as a function and the
 * text for success. That work reaches the fields through `handle`, and goes from checks that cost
 * nothing to the upload and then to the model's `save`.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { FormFooterButton } from '../../components/common/forms/FormFooterButton';
import type { FormHandle } from '../../components/common/forms/formHandle';
import { ModelForm } from '../../components/common/forms/ModelForm';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { lockAll } from './formFields';
import type { FormScreenDescription } from './RequestDescription';
import type { FormMode, RequestModel } from './RequestModel';
import type { RequestRow } from './rows';
import { useSaving } from './useSaving';

interface Params {
  type: FormMode;
  /** The row of the list from which the form was opened, except when adding. */
  listData: RequestRow;
}

interface Props extends ScreenProps<Params> {
  type: FormScreenDescription<RequestModel>;
}

/**
 * There is no entry for "view", which has no footer and so nothing to send.
 */
const SEND = {
  add: strings.Leave.ActionHistory.submit,
  edit: strings.Common.update,
  withdraw: strings.Common.withdraw,
};

const STORED: readonly FormMode[] = ['edit', 'view', 'withdraw'];

/** The form of one type of request: applies for, edits, shows or withdraws one. */
export const RequestForm = observer(({ type, navigation, route }: Props) => {
  const { type: mode = 'add', listData: row } = route.params;
  const { form } = type;
  const stores = useStores();
  const list = type.own(stores);
  const {
    loaded: model,
    isLoading,
    retry,
  } = useLoaded(async () => {
    // The model is returned after `open` has finished, so the form is not drawn from a half-filled
    // one. Each run of this function starts with a new model.
    const request = new form.Model(stores);
    await request.open(mode, row);
    return request;
  });
  const handle = useRef<FormHandle>(null);

  const saving = useSaving(list, navigation, type.routes.own);
  const save = (request: RequestModel, isDraft: boolean) =>
    saving(
      async () => {
        // The handle is empty while no form is mounted; the save then ends without a result.
        const fields = handle.current;
        if (!fields) return undefined;
        // Has to be set before `problem` and `save`, since the model's `check` and `send` look at
        // it. It is written on each attempt, so "Submit" after a draft that was stopped counts as
        // a full request again.
        request.isDraft = isDraft;
        // has every field show what it lacks
        if (!isDraft) fields.getForm();
        // a document that waits to be added counts, but is not uploaded for a request that something else stops
        const problem = fields.supposeFinished(() => request.problem(mode));
        // Compared with undefined and not tested for truth, so that an empty text stops the save
        // too.
        if (problem !== undefined) return { status: false, message: problem };
        // the field itself says what is wrong with its text
        if (!isDraft && fields.isRefused()) return undefined;
        // Comes after the checks because it uploads a waiting document. When it gives false,
        // nothing is saved.
        if (!(await fields.finish())) return undefined;
        return request.save(mode);
      },
      (mode !== 'view' && form.done[mode]) || '',
    );

  const isOpen = mode === 'add' || mode === 'edit';
  // With "edit", no `editVerb` and the title "Letter" this gives "Edit Letter"; a form's own
  // `title` takes the place of the type's.
  const verb = { add: 'Apply', edit: form.editVerb ?? 'Edit', view: 'View', withdraw: 'Withdraw' }[mode];
  const hasId = (form.idIn ?? STORED).includes(mode);
  return (
    <ScreenFrame
      navigation={navigation}
      title={`${verb} ${form.title ?? type.title}`}
      rightText={model && hasId ? ` ID - ${model.uniqueId}` : undefined}
      loading={isLoading || list.isBusy}
      help={form.help ?? [type.process]}
    >
      {retry && <LoadFailed onRetry={retry} />}
      {model && (
        <ModelForm
          type={mode}
          model={model}
          startsAtEnd={mode === 'withdraw'}
          fields={() => (isOpen ? form.fields(model, mode) : lockAll(form.fields(model, mode)))}
          handleRef={handle}
          renderFooterComponent={
            mode !== 'view' && (
              <>
                {form.drafts?.includes(mode) && (
                  <Button
                    preset="outline"
                    text="Save as Draft"
                    onPress={() => save(model, true)}
                    style={styles.draft}
                  />
                )}
                <FormFooterButton
                  firstButton={strings.Common.cancel}
                  firstButtonClick={navigation.goBack}
                  secondButton={SEND[mode]}
                  secondButtonClick={() => save(model, false)}
                />
              </>
            )
          }
        />
      )}
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({ draft: { marginTop: spacing[4] } });
