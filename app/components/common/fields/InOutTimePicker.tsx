import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { readBound } from '../../../core/bound';
import { spacing } from '../../../core/theme';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import { FieldFrame, inputText } from '../forms/FieldFrame';
import type { FieldProps } from '../forms/fields';
import { SideBySide } from '../forms/SideBySide';
import { useFieldHandle } from '../forms/useField';

/** An in time and an out time to read, of the model's record or of the descriptor. Nothing can be entered. */
export const InOutTimePicker = observer((props: FieldProps<'inOutTimePicker'>) => {
  useFieldHandle(props.id, { getValue: () => undefined }, props.handleRef);
  const stored = readBound(props.model, props.id);
  const times: Pick<typeof props, 'inTime' | 'outTime'> =
    typeof stored === 'object' && stored ? stored : props;
  return (
    <SideBySide>
      <TimeBox label={props.inTimeplaceHolder} time={times.inTime} locked={props.editable} />
      <TimeBox label={props.outTimeplaceHolder} time={times.outTime} locked={props.editable} />
    </SideBySide>
  );
});

function TimeBox({ label, time, locked }: { label?: string; time?: string; locked?: boolean }) {
  return (
    <View role="group" aria-label={label}>
      <FieldFrame label={label} filled locked={locked}>
        <Text style={[inputText, styles.time]}>{time || '---'}</Text>
        <Image source={Images.clock} style={styles.icon} />
      </FieldFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  time: { flex: 1, paddingLeft: 14, paddingVertical: spacing[2] },
  icon: { height: 18, marginHorizontal: 14, width: 18 },
});
