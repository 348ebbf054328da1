/*
 * Shows two times in locked boxes, taken from the object bound in the model or else from the
 * props. It joins the form like other fields but gives it undefined as its value.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { readBound } from '../../../core/bound';
import { Text } from '../basics/Text';
import { FieldFrame, readText } from '../forms/FieldFrame';
import type { FieldProps } from '../forms/fields';
import { SideBySide } from '../forms/SideBySide';
import { useFieldHandle } from '../forms/useField';

/** An in time and an out time to read, of the model's record or of the descriptor. Nothing can be entered. */
export const InOutTimePicker = observer((props: FieldProps<'inOutTimePicker'>) => {
  useFieldHandle(props.id, { getValue: () => undefined }, props.handleRef);
  const stored = readBound(props.model, props.id);
  // The source is chosen for the pair, not per time: a stored object without outTime shows '---'
  // there even if the props have one. Null has the type 'object' too, hence the second check.
  const times: Pick<typeof props, 'inTime' | 'outTime'> =
    typeof stored === 'object' && stored ? stored : props;
  return (
    <SideBySide>
      <TimeBox label={props.inTimeplaceHolder} time={times.inTime} />
      <TimeBox label={props.outTimeplaceHolder} time={times.outTime} />
    </SideBySide>
  );
});

/**
 * An undefined time and an empty text both show as '---'.
 */
function TimeBox({ label, time }: { label?: string; time?: string }) {
  return (
    <View role="group" aria-label={label}>
      <FieldFrame label={label} locked>
        <Text style={readText}>{time || '---'}</Text>
      </FieldFrame>
    </View>
  );
}
