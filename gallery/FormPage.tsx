import { observable } from 'mobx';
import { useRef, useState } from 'react';
import { Text } from '../app/components/common/basics/Text';
import { Form } from '../app/components/common/forms/Form';
import { FormFooterButton } from '../app/components/common/forms/FormFooterButton';
import type { FieldDescriptor } from '../app/components/common/forms/fields';
import type { FormHandle } from '../app/components/common/forms/formHandle';
import { type Sample, samples } from './samples';

/** A long form with fields of every type. "Submit" shows what it would hand to its screen. */
export function FormPage({ length = 40 }: { length?: number }) {
  const [fields] = useState(() => observable(fieldsOf(length)));
  const [values, setValues] = useState('');
  const form = useRef<FormHandle>(null);
  return (
    <Form
      formData={fields}
      handleRef={form}
      renderFooterComponent={
        <>
          <FormFooterButton
            firstButtonClick={() => history.back()}
            secondButtonClick={() => setValues(JSON.stringify(form.current?.getForm()))}
          />
          <Text>{values}</Text>
        </>
      }
    />
  );
}

/** A field of each type, and again from the start until there are enough. */
function fieldsOf(length: number): FieldDescriptor[] {
  const fields: FieldDescriptor[] = [];
  for (let round = 0; fields.length < length; round += 1) {
    for (const { field } of Object.values<Sample>(samples)) {
      // the withdraw field submits by itself and stands in no form that is collected
      if (field.type !== 'withdraw') fields.push({ ...field, id: `${field.id ?? field.type}${round || ''}` });
    }
  }
  return fields.slice(0, length);
}
