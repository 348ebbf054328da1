import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '../../assets/Images';
import { Image } from '../../components/common/basics/Image';
import { StatusId } from '../../core/constants';
import { palette, spacing } from '../../core/theme';
import { StepCard } from './StepCard';
import type { ActionHistoryModel } from './steps';

interface Props {
  steps: readonly ActionHistoryModel[];
  /** Loads what only an open step shows. */
  onOpen?(step: ActionHistoryModel): void;
  /** Leaves out what a step has no value for. */
  isBrief?: boolean;
  /** Stands on the line in place of the step's mark. */
  choice?(step: ActionHistoryModel): ReactNode;
}

/** The steps of a request, one below the other on a line. */
export const Timeline = observer(({ steps, choice, ...card }: Props) => (
  <View role="list" style={styles.list}>
    {steps.map((step, index) => (
      <View key={step.id ?? index} role="listitem" style={styles.step}>
        <View style={styles.rail}>
          {index > 0 && <View style={[styles.line, styles.upper]} />}
          {index < steps.length - 1 && <View style={[styles.line, styles.lower]} />}
          {choice ? (
            choice(step) || <View style={styles.point} />
          ) : (
            <Mark status={Number(step.process_status_id)} />
          )}
        </View>
        <StepCard step={step} {...card} />
      </View>
    ))}
  </View>
));

interface Turn {
  picture: ImageSourcePropType;
  colour: string;
}

const BACK: Turn = { picture: Images.withdraw, colour: palette.orange };

/** The steps that a reader looks for, by the status they led to. */
const TURNS: Record<number, Turn> = {
  [StatusId.approved]: { picture: Images.tick, colour: palette.darkGreen },
  [StatusId.reverted]: BACK,
  [StatusId.rejected]: { picture: Images.cross, colour: palette.mediumRed },
  [StatusId.selectiveRevert]: BACK,
};

function Mark({ status }: { status: number }) {
  const turn = TURNS[status];
  if (!turn) return <View style={styles.dot} />;
  return (
    <View style={[styles.turn, { backgroundColor: turn.colour }]}>
      <Image source={turn.picture} resizeMode="contain" style={styles.picture} />
    </View>
  );
}

/** From the top of a step to the middle of its mark, which stands beside the employee's name. */
const MIDDLE = 38;

const styles = StyleSheet.create({
  list: { paddingRight: spacing[4] },
  step: { flexDirection: 'row' },
  rail: { alignItems: 'center', paddingTop: MIDDLE - 22, width: 52 },
  line: { backgroundColor: palette.lighterGrey, position: 'absolute', width: 2 },
  upper: { height: MIDDLE, top: 0 },
  lower: { bottom: 0, top: MIDDLE },
  dot: {
    backgroundColor: palette.white,
    borderColor: palette.PRIMARYBORDER,
    borderRadius: 7,
    borderWidth: 3,
    height: 14,
    marginTop: 15,
    width: 14,
  },
  // beside radio buttons, a ring would look like one that is chosen
  point: { backgroundColor: palette.grey5, borderRadius: 4, height: 8, marginTop: 18, width: 8 },
  turn: {
    alignItems: 'center',
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    marginTop: 10,
    width: 24,
  },
  picture: { height: 12, tintColor: palette.white, width: 12 },
});
