import { observer } from 'mobx-react-lite';
import { Form, type FormProps } from './Form';
import type { FieldList } from './fields';
import { useFieldList } from './useFieldList';

interface Props extends Omit<FormProps, 'formData'> {
  /** What the fields read and write by their ids. */
  model: object;
  /** The fields as the model now wants them. */
  fields(): FieldList;
}

/** A form whose fields follow the model behind it. */
export const ModelForm = observer(({ model, fields, ...form }: Props) => (
  <Form {...form} formData={useFieldList(model, fields())} />
));
