import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { Button } from '../../../components/common/basics/Button';
import { Text } from '../../../components/common/basics/Text';
import { useOnePress } from '../../../components/common/basics/useOnePress';
import { Form } from '../../../components/common/forms/Form';
import type { FieldDescriptor } from '../../../components/common/forms/fields';
import { TitleComponent } from '../../../components/common/frames/TitleComponent';
import { useStores } from '../../../core/stores';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { showToast } from '../../../core/Utils';
import { KeyboardScroll } from '../../../platform/KeyboardScroll';
import type { ProfileModel } from '../../../workflow/ProfileModel';
import { OfficeSwitch } from './OfficeSwitch';
import { PhotoPicker } from './PhotoPicker';
import { Step } from './Step';

interface Props {
  profile: ProfileModel;
  /** The reporting officer first, then the fields of the last step. */
  form: FieldDescriptor[];
  onUpdated(): Promise<void>;
}

/** Asks for the photo, the reporting officer and the contact details, and sends them. */
export const ProfileSteps = observer(({ profile, form, onUpdated }: Props) => {
  const { AuthStore, Corehr } = useStores();
  const [wasRefused, setRefused] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const tops = useRef<number[]>([]);

  const done = [
    !!AuthStore.profileImage,
    !!profile.officer,
    !!profile.email_id_per && !!profile.phone_number,
  ];
  const step = (index: number) => ({
    number: index + 1,
    isDone: !!done[index],
    isMissing: wasRefused && !done[index],
    onTop: (top: number) => {
      tops.current[index] = top;
    },
  });

  const refuse = (message: string) => {
    showToast(message);
    setRefused(true);
    const top = tops.current[done.indexOf(false)];
    if (top !== undefined) scroll.current?.scrollTo({ y: top - spacing[4], animated: true });
  };
  const [submit] = useOnePress(async () => {
    if (!AuthStore.profileImage) return refuse('Please select Profile Image');
    const result = await Corehr.updateProfile();
    return result.status ? onUpdated() : refuse(result.message);
  });

  const [firstName] = AuthStore.empName.split(' ');
  return (
    <KeyboardScroll ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <TitleComponent title="Employee Profile Update" des={`Welcome ${firstName} !`} />
      <Text style={styles.text}>
        {profile.isPlaced
          ? 'Three short steps and you are ready.'
          : 'Your office has not completed your employee record yet. Please ask there for your division, section and cadre.'}
      </Text>
      <Step title="Add your photo" {...step(0)}>
        <PhotoPicker />
      </Step>
      <Step title="Choose your reporting officer" {...step(1)}>
        <OfficeSwitch />
        <Form formData={form.slice(0, 1)} inside="card" />
      </Step>
      <Step title="Check your contact details" {...step(2)}>
        <Form formData={form.slice(1)} inside="card" />
      </Step>
      <Button preset="action" text="Submit" onPress={submit} />
    </KeyboardScroll>
  );
});

const styles = StyleSheet.create({
  content: { gap: spacing[4], padding: spacing[4], paddingBottom: 40 },
  text: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.fifTeen, marginTop: -8 },
});
