import { StyleSheet } from 'react-native';
import type { FormProps } from '../../components/common/forms/Form';
import type { FieldList } from '../../components/common/forms/fields';
import { ModelForm } from '../../components/common/forms/ModelForm';

interface Props extends Pick<FormProps, 'handleRef' | 'onChangeWithId'> {
  /** What the fields read and write by their ids. */
  model: object;
  fields(): FieldList;
}

/** Fields inside another card, such as the approval panel for a supplement that asks for more than one thing. */
export const InputForm = (props: Props) => <ModelForm {...props} disableScroll formStyle={styles.form} />;

const styles = StyleSheet.create({ form: { elevation: 0, padding: 0, shadowOpacity: 0 } });
