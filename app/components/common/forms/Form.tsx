import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { readBound } from '../../../core/bound';
import { palette, Shadow, spacing } from '../../../core/theme';
import { KeyboardScroll } from '../../../platform/KeyboardScroll';
import { hasLongWord } from '../basics/longWord';
import { fieldName } from './FieldFrame';
import type { FieldDescriptor, FieldEvents, FieldHandle, FieldProps, FieldType } from './fields';
import { type FormHandle, formHandle } from './formHandle';
import { RowEditor } from './RowEditor';
import { SectionTitle } from './SectionTitle';
import { FieldRegistry } from './useField';
import { PLAIN_WIDGETS } from './widgets';

export interface FormProps extends FieldEvents {
  formData: FieldDescriptor[];
  handleRef?: Ref<FormHandle>;
  /** The form's mode, for the fields that look at it: "add", "edit" or "view". */
  type?: string;
  renderFooterComponent?: ReactNode;
  /**
   * The buttons of a dialog stay below its fields. On a low screen they come at the end of them instead, for there
   * the form would look complete with two fields in view.
   */
  buttons?: ReactNode;
  /**
   * What the form stands in, where it is not a screen of its own. A page scrolls around it, a card does that and has
   * its own frame, and a dialog has only the frame.
   */
  inside?: 'page' | 'card' | 'dialog';
  /** The form opens on its last fields: what comes before them is there to be looked up. */
  startsAtEnd?: boolean;
}

/** These fields answer to their own descriptor only and never hear of the form around them. */
const ALOOF: ReadonlySet<FieldType> = new Set<FieldType>([
  'withdraw',
  'View',
  'naitveDateInput',
  'inOutTimePicker',
  'attachment',
  'multiAttachment',
  'findEmp',
]);

/** Draws an array of field descriptors and collects what the fields hold. */
export const Form = observer((props: FormProps) => {
  const { formData, handleRef, renderFooterComponent, buttons, inside, startsAtEnd, ...callbacks } = props;
  const events = useStableEvents(callbacks);
  const fields = useRef<Record<string, FieldHandle>>({}).current;
  const scroll = useRef<ScrollView>(null);
  const isTouched = useRef(false);
  const latest = useRef(formData);
  latest.current = formData;

  const register = useRef((id: string, handle: FieldHandle) => {
    const key = `input_${id}`;
    fields[key] = handle;
    return () => {
      if (fields[key] === handle) delete fields[key];
    };
  }).current;

  useImperativeHandle(handleRef, () => formHandle({ formData: () => latest.current, fields }), []);

  const { height, fontScale } = useWindowDimensions();
  const isLow = height / fontScale < 500;
  const twins = repeatedCaptions(formData);
  const isFramed = inside === 'card' || inside === 'dialog';
  const content = (
    <View style={[styles.fields, !isFramed && styles.card]}>
      {formData.map((field, index) => (
        <Field
          key={field.id ?? `${field.type}${index}`}
          field={field}
          heading={headingAbove(formData, index)}
          group={isBox(field) && twins.has(captionOf(field)) ? ownerOf(formData, index) : undefined}
          events={events}
        />
      ))}
      <View style={styles.line}>{renderFooterComponent}</View>
    </View>
  );
  return (
    <FieldRegistry.Provider value={register}>
      {inside === 'page' || inside === 'card' ? (
        content
      ) : (
        <KeyboardScroll
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={inside === 'dialog' ? styles.dialog : styles.screen}
          onTouchStart={() => {
            isTouched.current = true;
          }}
          onContentSizeChange={() => {
            if (startsAtEnd && !isTouched.current) scroll.current?.scrollToEnd({ animated: false });
          }}
        >
          {content}
          {isLow && buttons}
        </KeyboardScroll>
      )}
      {!isLow && buttons}
    </FieldRegistry.Provider>
  );
});

/** The row editor holds a form of its own, so the two are put together here. */
function AddForm(props: FieldProps<'addForm'>) {
  return <RowEditor {...props} NestedForm={Form} />;
}

const WIDGETS = { ...PLAIN_WIDGETS, addForm: AddForm };

type FormEvents = Partial<FormProps>;

/** Callbacks that stay the same from one redraw to the next, so that a redraw of the screen spares the fields. */
function useStableEvents(events: FormEvents): FormEvents {
  const latest = useRef(events);
  latest.current = events;
  const names = Object.keys(events).join();
  return useMemo(() => {
    const stable = Object.entries(events).map(([name, event]) => [
      name,
      typeof event === 'function'
        ? (...details: unknown[]) => Reflect.get(latest.current, name)?.(...details)
        : event,
    ]);
    return Object.fromEntries(stable);
  }, [names, events.type]);
}

interface FieldSlot {
  field: FieldDescriptor;
  /** The text of the heading line right above. */
  heading: string | undefined;
  /** Tells the field from another of the same caption. */
  group: string | undefined;
  events: FormEvents;
}

/** One field: it redraws when its own descriptor changes, not when a neighbour does. */
const Field = observer(({ field, heading, group, events }: FieldSlot) => {
  const { fontScale } = useWindowDimensions();
  // The table holds the right component for each type; TypeScript cannot follow the pair through a lookup.
  const Widget = WIDGETS[field.type] as ComponentType<Record<string, unknown>> | undefined;
  if (!Widget) return null;
  const { type: mode, ...callbacks } = events;
  const surroundings = ALOOF.has(field.type) ? { heading } : { ...callbacks, mode };
  return (
    <View
      {...(group && { role: 'group', 'aria-label': fieldName(group) })}
      style={isShort(field) ? [styles.half, { minWidth: 130 * fontScale }] : styles.line}
    >
      {field.section && <SectionTitle title={field.section} />}
      <Widget {...surroundings} {...field} />
    </View>
  );
});

/** Fields of a single box. */
const BOXES: ReadonlySet<FieldType> = new Set<FieldType>([
  'input',
  'picker',
  'dateInput',
  'monthInput',
  'timeInput',
]);

const isBox = ({ type }: FieldDescriptor) => BOXES.has(type);

/** A longer caption needs a line of its own. */
const SHORT_CAPTION = 32;

/** What is only read and short stands beside its like, as the values of a card do. */
function isShort(field: FieldDescriptor): boolean {
  if (!field.editable || field.section || !isBox(field)) return false;
  if (field.type === 'input') {
    if (field.multiline || field.isInputHide) return false;
    if (hasLongWord(readBound(field.model, field.id) || field.initialValue)) return false;
  }
  return !field.waits && captionOf(field).length <= SHORT_CAPTION;
}

const captionOf = ({ headerName, name, placeHolder }: FieldDescriptor) =>
  headerName ?? name ?? placeHolder ?? '';

/** The captions that several boxes of the form have. */
function repeatedCaptions(formData: FieldDescriptor[]): ReadonlySet<string> {
  const captions = formData.filter(isBox).map(captionOf);
  return new Set(captions.filter((caption, index) => captions.indexOf(caption) !== index));
}

/** What a field belongs to: its section, else the field that it follows. */
function ownerOf(formData: FieldDescriptor[], index: number): string | undefined {
  const [field, ...above] = formData.slice(0, index + 1).reverse();
  const opener = [field, ...above].find((other) => other?.section);
  return opener?.section ?? (above[0] && captionOf(above[0]));
}

/** The text of a heading line right above a field. */
function headingAbove(formData: FieldDescriptor[], index: number): string | undefined {
  const above = formData[index - 1];
  return above?.type === 'input' && above.isInputHide ? above.headerName : undefined;
}

const styles = StyleSheet.create({
  screen: { padding: spacing[4], paddingBottom: 96 },
  dialog: { paddingBottom: spacing[2] },
  fields: { columnGap: spacing[4], flexDirection: 'row', flexWrap: 'wrap' },
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    padding: spacing[4],
    paddingTop: spacing[2],
  },
  line: { width: '100%' },
  half: { flexBasis: '40%', flexGrow: 1 },
});
