/*
 * Draws one bill as a newspaper, a span of months and an amount, which all write into a single
 * record kept in the form's model under the line's id. To the form the line acts as one field: its
 * handle passes requests on to the three inner handles, and its value is that record. The inner
 * fields are cut off from the form's registry so that they are reached through the line alone. The
 * caller decides by the text and the press handler whether the button adds or deletes.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { readBound, writeBound } from '../../../core/bound';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Button } from '../basics/Button';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import type { FieldHandle, FieldProps } from '../forms/fields';
import { FieldRegistry, together, useFieldHandle } from '../forms/useField';
import { FloatingLabelInput } from './FloatingLabelInput';
import { FromToMonthPicker } from './FromToMonthPicker';

type Props = FieldProps<'addExpense'> & {
  /** "view" locks the line and hides its button. */
  mode?: string;
};

/**
 * The button's text also picks its icon: exactly this text gets the plus, any other the delete
 * icon. Change it together with the callers that pass it as placeHolder.
 */
const ADD = 'Add more';

/** One bill of a newspaper claim, with a button that adds another one or deletes it. */
export const AddExpense = observer((props: Props) => {
  const { id, placeHolder, mode } = props;
  // An absent editable gives true here, just as "view" does.
  const isLocked = mode === 'view' || props.editable !== true;
  const bill = useBill(props);
  const newspaper = useRef<FieldHandle>(null);
  const months = useRef<FieldHandle>(null);
  const amount = useRef<FieldHandle>(null);
  // The refs are collected here but read only when the handle is used, since their current is
  // empty until the fields have mounted.
  const parts = [newspaper, months, amount];

  useFieldHandle(
    id,
    {
      // Each part is asked without stopping at the first gap, and the answers are dropped because
      // the fields write their values into the bill themselves.
      getValue: () => {
        // has each of them show what it lacks
        for (const part of parts) part.current?.getValue();
        // This is the live record, not a copy, and it is returned even when a part is incomplete.
        return bill;
      },
      ...together(() => parts.map(({ current }) => current)),
    },
    props.handleRef,
  );

  return (
    // the three fields answer to the line, not to the form
    <FieldRegistry.Provider value={undefined}>
      <View role="list">
        <View role="listitem" style={styles.line}>
          <FloatingLabelInput
            id="newspaper_name_in"
            model={bill}
            label="Newspaper"
            maxLength={100}
            editable={isLocked}
            handleRef={newspaper}
          />
          <FromToMonthPicker
            model={bill}
            fromKey="for_period_in"
            toKey="to_period_in"
            dateFormet="YYYY-MM-DD"
            showDateFormat="MM/YYYY"
            placeHolderFrom={props.placeHolderFrom}
            placeHolderTo={props.placeHolderTo}
            toInitialDate={props.toMinimumDate}
            toMinimumDate={props.toMinimumDate ?? new Date(1990, 1, 1)}
            toMaximumDate={props.toMaximumDate}
            fromMinimumDate={props.fromMinimumDate}
            fromMaximumDate={props.fromMaximumDate}
            editable={isLocked}
            handleRef={months}
          />
          <FloatingLabelInput
            id="bill_amount_in"
            model={bill}
            label="Amount"
            keyboardType="numeric"
            isNumber
            maxLength={3}
            editable={isLocked}
            handleRef={amount}
          />
          {mode !== 'view' && (
            <Button preset="outline" onPress={props.onPress} style={styles.button}>
              <Image source={placeHolder === ADD ? Images.plus : Images.deleteIcon} style={styles.icon} />
              <Text style={styles.text}>{placeHolder}</Text>
            </Button>
          )}
        </View>
      </View>
    </FieldRegistry.Provider>
  );
});

/** What the fields of the line read and write: the record under its id in the model, which is made if need be. */
function useBill({ id, model }: Props): object {
  // Made once and kept across renders, so that what is typed goes into the same object before and
  // after the model takes it over. It is observable because the fields have to redraw when their
  // values in it change.
  const [own] = useState(() => observable({}));
  const held = readBound(model, id);
  const bill = typeof held === 'object' && held ? held : own;
  useEffect(() => {
    // The write waits for the effect, as a render must not change the model it reads. Once the
    // model hands back this very object the two are equal and nothing more is written; a record
    // that was there from the start is used as it is.
    if (bill !== held) writeBound(model, id, bill);
  }, [model, id, bill, held]);
  return bill;
}

const styles = StyleSheet.create({
  line: {
    borderColor: palette.lighterGrey,
    borderRadius: 12,
    borderWidth: 1,
    marginTop: spacing[4],
    padding: spacing[3],
    paddingTop: 0,
  },
  button: { alignSelf: 'flex-end', flexDirection: 'row', gap: spacing[2], marginTop: spacing[3] },
  icon: { height: 18, tintColor: palette.darkGreen, width: 18 },
  text: { ...Specs.fontSemibold, color: palette.darkGreen, fontSize: FontSizes.fourTeen },
});
