import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { AddViewFooter } from '../../components/common/fields/AddViewFooter';
import { FieldError, useFault } from '../../components/common/forms/FieldError';
import { FormFooterButton } from '../../components/common/forms/FormFooterButton';
import type { FormHandle } from '../../components/common/forms/formHandle';
import { ModelForm } from '../../components/common/forms/ModelForm';
import { Dialog } from '../../components/common/frames/Dialog';
import { observeFields } from '../../core/observeFields';
import { useStores } from '../../core/stores';
import { spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import { useLeadTo } from '../../platform/KeyboardScroll';
import { ServiceEnum } from '../../services/ServiceEnum';
import { isGrant, type SupplementProps } from '../../workflow/approval/decision';
import type { RequestRow } from '../../workflow/requests/rows';
import { Sanction, sanctionFields } from './Sanction';

/** What was entered for a request stays with its row, also while its card is closed. */
const entered = new WeakMap<RequestRow, Sanction>();

function sanctionOf(row: RequestRow): Sanction {
  const known = entered.get(row);
  if (known) return known;
  const sanction = new Sanction();
  observeFields(sanction);
  entered.set(row, sanction);
  return sanction;
}

/** What the fund grants. Every decision asks for it; who is sent back is granted nothing yet. */
export const SanctionInput = observer(({ row, handleRef }: SupplementProps) => {
  const { GlobalStore } = useStores();
  const sanction = sanctionOf(row);
  const [isOpen, setOpen] = useState(false);
  const [isMissing, setMissing] = useState(false);

  const fault = useFault(isMissing && 'Please enter sanction Fund');
  const button = useRef<View>(null);
  const leadTo = useLeadTo();

  useImperativeHandle(handleRef, () => ({
    hasError: () => !sanction.isAdded,
    focus: () => button.current && leadTo(button.current),
    check(action) {
      if (!sanction.isAdded) {
        setMissing(true);
        showToast('Please add Sanction Fund');
      }
      if (!isGrant(action)) return {};
      const path = `${ServiceEnum.AddSanctionFund}/${row.id}`;
      return { before: () => GlobalStore.call('put', path, sanction.bodyFor(row)) };
    },
  }));

  const takeBack = () => {
    sanction.isAdded = false;
  };
  if (sanction.isAdded)
    return <AddViewFooter title="Sanction Fund" data={[sanction.asRow]} DeletedValue={takeBack} />;
  return (
    <>
      <Button
        ref={button}
        {...fault.control}
        preset="outline"
        text="Add Sanction Fund"
        onPress={() => setOpen(true)}
        style={styles.button}
      />
      <FieldError {...fault} />
      {isOpen && <SanctionDialog sanction={sanction} onClose={() => setOpen(false)} />}
    </>
  );
});

interface DialogProps {
  sanction: Sanction;
  onClose(): void;
}

/** It keeps what was typed when it closes, and works out the instalments before they are taken. */
const SanctionDialog = observer(({ sanction, onClose }: DialogProps) => {
  const form = useRef<FormHandle>(null);

  const calculate = () => {
    form.current?.getForm();
    for (const id of sanction.wrongNumbers) {
      const name = sanctionFields.find((field) => field.id === id)?.placeHolder;
      if (sanction[id]) form.current?.fields[`input_${id}`]?.setError?.(`Please enter a valid ${name}`);
    }
    sanction.isCalculated = true;
  };
  const add = () => {
    calculate();
    if (!sanction.isComplete) return;
    sanction.isAdded = true;
    onClose();
  };
  return (
    <Dialog isVisible title="Sanction Fund" onClose={onClose} scroll={false}>
      <ModelForm
        model={sanction}
        fields={() => sanctionFields}
        handleRef={form}
        inside="dialog"
        renderFooterComponent={
          <Button preset="action" text="Calculate EMI" onPress={calculate} style={styles.button} />
        }
        buttons={<FormFooterButton secondButton="Add" firstButtonClick={onClose} secondButtonClick={add} />}
      />
    </Dialog>
  );
});

const styles = StyleSheet.create({
  button: { marginTop: spacing[4] },
});
