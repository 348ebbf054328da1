import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { FloatingLabelInput } from '../../../components/common/fields/FloatingLabelInput';
import { ViewForm } from '../../../components/common/fields/ViewForm';
import { FormFooterButton } from '../../../components/common/forms/FormFooterButton';
import type { Employee } from '../../../components/common/forms/fields';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { strings } from '../../../core/strings';
import { palette, Shadow, spacing } from '../../../core/theme';
import { openAlert } from '../../../platform/alert';
import { KeyboardScroll } from '../../../platform/KeyboardScroll';

/** What a new conversation is about. Nothing is sent yet. */
export function NewConversationScreen({ navigation, route }: ScreenProps<{ obj: Employee }>) {
  const { height } = useWindowDimensions();
  const { name, empCode } = route.params.obj ?? {};
  return (
    <ScreenFrame navigation={navigation}>
      <KeyboardScroll keyboardShouldPersistTaps="handled">
        <View style={styles.card}>
          <ViewForm
            data={[
              { icon: Images.user, profileType: strings.Common.EmployeeName, Name: name },
              { icon: Images.bag, profileType: strings.Directory.employeeNumber, Name: empCode },
            ]}
          />
          <FloatingLabelInput label="Subject" initialValue="Urgent Meeting" />
          <View style={[styles.message, { height: height / 5 }]} />
          <FormFooterButton
            firstButtonClick={navigation.goBack}
            secondButtonClick={() => openAlert('in progress', '', [{ text: 'OK' }], true)}
          />
        </View>
      </KeyboardScroll>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    margin: spacing[4],
    padding: spacing[4],
  },
  message: { backgroundColor: palette.LIGHT, borderRadius: 10, marginTop: spacing[4] },
});
