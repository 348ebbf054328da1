/*
 * Wires a list of field descriptors into a Form and adds the return key handling and a submit
 * button. Each input's return key focuses the field after it, and the last one submits just as the
 * button does. Values reach onSubmit only after isComplete has narrowed them to strings under the
 * given ids.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { Form } from '../../components/common/forms/Form';
import type { FieldDescriptor, FormValues } from '../../components/common/forms/fields';
import type { FormHandle } from '../../components/common/forms/formHandle';
import { spacing } from '../../core/theme';

/**
 * Id is inferred from the descriptors, so onSubmit receives exactly the keys that the list
 * declares.
 */
interface Props<Id extends string> {
  fields: readonly (FieldDescriptor & { id: Id })[];
  button: string;
  /** Gets the values once every field holds one. */
  onSubmit(values: Record<Id, string>): void;
}

/** A short form inside the frame's card. The return key leads from field to field and submits at the end. */
export function MpinForm<Id extends string>({ fields, button, onSubmit }: Props<Id>) {
  const form = useRef<FormHandle>(null);

  const submit = () => {
    const values = form.current?.getForm();
    if (values && isComplete(values, fields)) onSubmit(values);
  };
  // The form registers its fields under `input_` plus the id. The empty list of dependencies
  // limits this to the mount, so later renders don't pull the focus back.
  useEffect(() => form.current?.fields[`input_${fields[0]?.id}`]?.focus?.(), []);
  const latest = useRef(submit);
  // The handlers below are built once. Through this ref, renewed on each render, the return key
  // reaches the current onSubmit and not the one of the first render.
  latest.current = submit;

  const [formData] = useState(() =>
    fields.map((field, index): FieldDescriptor => {
      // Other kinds of field, such as a date, pass unchanged and get no return key handling.
      if (field.type !== 'input') return field;
      const next = fields[index + 1];
      return {
        ...field,
        returnKeyType: next ? 'next' : 'go',
        submitBehavior: next?.type === 'input' ? 'submit' : 'blurAndSubmit',
        onSubmitEditing: () =>
          next ? form.current?.fields[`input_${next.id}`]?.focus?.() : latest.current(),
      };
    }),
  );
  return (
    <>
      <Form formData={formData} inside="card" handleRef={form} />
      <Button preset="action" text={button} onPress={submit} style={styles.button} />
    </>
  );
}

function isComplete<Id extends string>(
  values: FormValues,
  fields: readonly { id: Id }[],
): values is Record<Id, string> {
  // Tests the type and not the length, so an empty string counts as present here.
  return fields.every(({ id }) => typeof values[id] === 'string');
}

const styles = StyleSheet.create({ button: { marginTop: spacing[5] } });
