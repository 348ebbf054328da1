import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useEffect, useMemo, useRef } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isEmpty } from '../../core/bound';
import { useStores } from '../../core/stores';
import { palette, Shadow, spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import { KeyboardScroll } from '../../platform/KeyboardScroll';
import { ACTIVE_HOST } from '../../services/ServiceEnum';
import type {
  AddFormRow,
  FieldDescriptor,
  FieldEvents,
  FieldHandle,
  FieldOf,
  FieldProps,
  FieldType,
  FormValues,
} from './fields';
import { RowEditor } from './RowEditor';
import { FieldRegistry } from './useField';
import { isPickedFile } from './useFilePicker';
import { PLAIN_WIDGETS } from './widgets';

/** What a screen may ask of its form. */
export interface FormHandle {
  /** The values by field id. Every field checks itself, and the first one with an error scrolls into view. */
  getForm(): FormValues;
  /**
   * The values as entries of one row. A picked file is uploaded, but only when `accept` agrees to the row.
   * Completes with nothing when the row was refused or the upload failed.
   */
  getFormForAddForm(accept?: (row: AddFormRow) => boolean): Promise<AddFormRow | undefined>;
  /** The fields by `input_` and their id. */
  fields: Record<string, FieldHandle>;
}

export interface FormProps extends FieldEvents {
  formData: FieldDescriptor[];
  handleRef?(form: FormHandle): void;
  /** The form's mode, for the fields that look at it: "add", "edit" or "view". */
  type?: string;
  onButtonClick?(): void;
  onPress?(button: string, list: FieldDescriptor[], index: number): void;
  onValueChange?(list: FieldDescriptor[]): void;
  onAddPressValue?(values: FormValues): void;
  onAllowanceSelect?(rows: Record<string, unknown>[]): void;
  DeletedValue?(rows: AddFormRow[]): void;
  renderHeaderComponent?: ReactNode;
  renderFooterComponent?: ReactNode;
  formStyle?: StyleProp<ViewStyle>;
  /** The space around the fields in a form that scrolls. */
  contentStyle?: StyleProp<ViewStyle>;
  enableAutomaticScroll?: boolean;
  /** The form does not scroll by itself: it stands in something that does. */
  disableScroll?: boolean;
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
  const {
    formData,
    handleRef,
    renderHeaderComponent,
    renderFooterComponent,
    formStyle,
    contentStyle,
    enableAutomaticScroll,
    disableScroll,
    ...callbacks
  } = props;
  const events = useStableEvents(callbacks);
  const { GlobalStore } = useStores();
  const fields = useRef<Record<string, FieldHandle>>({}).current;
  const tops = useRef<Record<string, number>>({}).current;
  const scroll = useRef<ScrollView>(null);
  const latest = useRef(formData);
  latest.current = formData;

  const register = useRef((id: string, handle: FieldHandle) => {
    const key = `input_${id}`;
    fields[key] = handle;
    return () => {
      if (fields[key] === handle) delete fields[key];
    };
  }).current;

  useEffect(() => {
    const showFirstError = () => {
      const first = latest.current.find((field) => field.id && fields[`input_${field.id}`]?.hasError?.());
      const top = first?.id && tops[first.id];
      if (typeof top === 'number')
        scroll.current?.scrollTo({ y: Math.max(0, top - spacing[5]), animated: true });
    };

    const getForm = () => {
      const values: FormValues = {};
      for (const field of latest.current) {
        if (!isCollected(field)) continue;
        const value = fields[`input_${field.id}`]?.getValue();
        if (!value) continue;
        if (field.type === 'reason') Object.assign(values, value);
        else if (field.type !== 'from_to_date') values[field.id] = value;
        else if (isWholeRange(field, value)) Object.assign(values, value);
      }
      showFirstError();
      return values;
    };

    const getFormForAddForm = async (accept: (row: AddFormRow) => boolean = () => true) => {
      const row: AddFormRow = {};
      for (const field of latest.current) {
        if (!isCollected(field)) continue;
        const entry = fields[`input_${field.id}`]?.getValueAdd?.();
        row[field.id] = entry;
        if (field.type !== 'attachment' || !isPickedFile(entry)) continue;
        // A picked file ends the row. It is uploaded only for a row that will be kept.
        if (!accept(row)) return undefined;
        const upload = await GlobalStore.uploadDocumentData(field.processingId, entry);
        const document = upload.response?.[0];
        if (!document) {
          showToast('Something went wrong');
          return undefined;
        }
        row[field.id] = {
          name: 'Supportive Document',
          host: ACTIVE_HOST,
          value: document.base_path,
          path: document.base_path,
          type: 'attachement',
          key: document.filename,
          fileName: document.filename,
        };
        return row;
      }
      showFirstError();
      return accept(row) ? row : undefined;
    };

    handleRef?.({ getForm, getFormForAddForm, fields });
  }, []);

  const card = (
    <View style={[styles.card, formStyle]}>
      {renderHeaderComponent}
      {formData.map((field, index) => (
        <View
          key={field.id ?? `${field.type}${index}`}
          onLayout={({ nativeEvent }) => {
            if (field.id) tops[field.id] = nativeEvent.layout.y;
          }}
        >
          <Field field={field} index={index} formData={formData} events={events} />
        </View>
      ))}
      {renderFooterComponent}
    </View>
  );
  return (
    <FieldRegistry.Provider value={register}>
      {disableScroll ? (
        card
      ) : (
        <KeyboardScroll
          ref={scroll}
          enabled={enableAutomaticScroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, contentStyle]}
        >
          {card}
        </KeyboardScroll>
      )}
    </FieldRegistry.Provider>
  );
});

/** The row editor holds a form of its own, so the two are put together here. */
export function AddForm(props: FieldProps<'addForm'> & FieldEvents) {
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
  index: number;
  formData: FieldDescriptor[];
  events: FormEvents;
}

/** One field: it redraws when its own descriptor changes, not when a neighbour does. */
const Field = observer(({ field, index, formData, events }: FieldSlot) => {
  // The table holds the right component for each type; TypeScript cannot follow the pair through a lookup.
  const Widget = WIDGETS[field.type] as ComponentType<Record<string, unknown>> | undefined;
  if (!Widget) return null;
  if (ALOOF.has(field.type)) return <Widget {...field} heading={headingAbove(formData, index)} />;
  const { type: mode, ...callbacks } = events;
  return <Widget {...callbacks} {...field} mode={mode} index={index} formData={formData} />;
});

/** The text of a heading line right above a field. */
function headingAbove(formData: FieldDescriptor[], index: number): string | undefined {
  const above = formData[index - 1];
  return above?.type === 'input' && above.isInputHide ? above.headerName : undefined;
}

type Collected = Exclude<FieldDescriptor, FieldOf<'View' | 'button' | 'withdraw'>>;

function isCollected(field: FieldDescriptor): field is Collected {
  return field.type !== 'View' && field.type !== 'button' && field.type !== 'withdraw';
}

function isWholeRange({ fromKey = '', toKey = '' }: FieldOf<'from_to_date'>, value: object): boolean {
  return !isEmpty(Reflect.get(value, fromKey)) && !isEmpty(Reflect.get(value, toKey));
}

const styles = StyleSheet.create({
  content: { padding: spacing[4], paddingBottom: 96 },
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    padding: spacing[4],
    paddingTop: spacing[2],
  },
});
