import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { readBound } from '../../../core/bound';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { AttachementKeyValue } from '../cards/KeyValue';
import { FileChooser, fileFieldName, fileHint } from '../choosers/FileChooser';
import { isPickedFile } from '../choosers/useFilePicker';
import { FieldError, useFault } from '../forms/FieldError';
import { FieldGroup } from '../forms/FieldGroup';
import type { FieldProps } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

type Props = FieldProps<'attachment'> & {
  /** The heading right above the field, which names it where it has no title of its own. */
  heading?: string;
};

/**
 * One document picked on the phone; whoever saves the form uploads it. `model[id]` holds the picked file, or
 * until then the stored document's `path` and `docName`.
 */
export const AttachmentFrom = observer((props: Props) => {
  const { id, model, headerName, size } = props;
  const { GlobalStore } = useStores();
  const { field, setValue } = useField<unknown>({ id, model, empty: undefined });
  /** What the model held before the pick: the cross puts it back. */
  const beforePick = useRef<unknown>(undefined);
  const file = isPickedFile(field.value) ? field.value : undefined;
  const stored = storedDocument(props) ?? storedDocument(field.value);
  // another choice may have made the document optional since it was missed
  const error = props.ErrorNotRequired ? '' : field.error;
  const fault = useFault(error);

  const getValue = () => {
    const isThere = file || (stored && !props.isAskedAnew);
    if (!isThere && !props.ErrorNotRequired) field.error = strings.attachment.attach;
    return file;
  };
  const control = useFieldHandle(
    id,
    { getValue, hasError: () => !props.ErrorNotRequired && !!field.error },
    props.handleRef,
  );

  if (props.editable && !stored) return null;
  return (
    <FieldGroup
      title={headerName ?? strings.Common.attachment}
      isLocked={props.editable}
      hint={props.editable ? undefined : fileHint(size)}
      name={fileFieldName(headerName, props.heading)}
    >
      {stored && (
        <AttachementKeyValue
          title=""
          getDocument={() => GlobalStore.getDocument(stored.path, stored.docName)}
        />
      )}
      {!props.editable && (
        <FileChooser
          ref={control}
          fault={fault}
          types={props.attachType}
          size={size}
          file={file}
          onPick={(picked) => {
            if (!file) beforePick.current = readBound(model, id);
            setValue({ ...picked, isValid: true });
          }}
          onRemove={() => setValue(beforePick.current)}
        />
      )}
      <FieldError {...fault} />
    </FieldGroup>
  );
});

function storedDocument(value: unknown): { path: string; docName: string } | undefined {
  if (typeof value !== 'object' || !value) return undefined;
  const { path, docName }: { path?: unknown; docName?: unknown } = value;
  return path && docName ? { path: String(path), docName: String(docName) } : undefined;
}
