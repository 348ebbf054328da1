/*
 * Shows one sample field four times: empty, filled, locked and with its error. FieldPage builds
 * each variant by spreading the sample's changes over the field, and State puts the result into a
 * form of its own, so that input in one does not reach the others' lists of fields.
 */
import { observable } from 'mobx';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../app/components/common/basics/Text';
import { Form } from '../app/components/common/forms/Form';
import type { FieldDescriptor } from '../app/components/common/forms/fields';
import type { FormHandle } from '../app/components/common/forms/formHandle';
import { spacing } from '../app/core/theme';
import type { Sample } from './samples';

/** A field in its states, one under the other. */
export function FieldPage({ sample }: { sample: Sample }) {
  const { field, filled, locked } = sample;
  // The order of the spreads matters, as the later one wins. Locked sets editable to true and lets
  // the sample overrule it: addExpense brings editable: false and ends with false.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <State name="Empty" field={field} />
      <State name="Filled" field={{ ...field, ...filled }} />
      <State name="Locked" field={{ ...field, ...filled, editable: true, ...locked }} />
      <State name="With error" field={field} isChecked />
    </ScrollView>
  );
}

interface StateProps {
  name: string;
  field: FieldDescriptor;
  /** Asks for the value at once, so that an empty field shows its message. */
  isChecked?: boolean;
}

function State({ name, field, isChecked }: StateProps) {
  // Created once by the initialiser. A new observable on each render would drop what has been
  // entered.
  const [fields] = useState(() => observable([field]));
  const form = useRef<FormHandle>(null);
  // Runs after the form has mounted, when its handle can be there. Only the call counts: the
  // values that getForm returns are ignored.
  useEffect(() => {
    if (isChecked) form.current?.getForm();
  }, [isChecked]);
  return (
    <View role="group" aria-label={name}>
      <Text role="heading" aria-level={2} style={styles.name}>
        {name}
      </Text>
      <Form inside="page" formData={fields} handleRef={form} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing[5], padding: spacing[4], paddingBottom: 96 },
  name: { marginBottom: spacing[2] },
});
