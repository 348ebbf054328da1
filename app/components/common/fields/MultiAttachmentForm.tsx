/*
 * Collects named documents into the rows of the model. The name in entry and the file in state
 * form one pending document; add checks both, upload stores the file and then moves the document
 * into the rows and clears the two. The handle given to the form reports the listed rows, and
 * through finish the form can have a pending document uploaded before it goes on. A locked field
 * shows the list alone.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GENERIC_FAILURE } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { documentRow, namedDocuments } from '../../../core/documents';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { spacing } from '../../../core/theme';
import { showToast } from '../../../core/Utils';
import { openAlert } from '../../../platform/alert';
import type { PickedFile } from '../../../platform/files';
import { Button } from '../basics/Button';
import { FileChooser, fileFieldName, fileHint } from '../choosers/FileChooser';
import { FieldError, useFault } from '../forms/FieldError';
import { FieldGroup } from '../forms/FieldGroup';
import type { FieldHandle, FieldProps } from '../forms/fields';
import { FieldRegistry, together, useFieldHandle } from '../forms/useField';
import { useRows } from '../forms/useRows';
import { AddViewFooter } from './AddViewFooter';
import { FloatingLabelInput } from './FloatingLabelInput';

type Props = FieldProps<'multiAttachment'> & {
  /** The heading right above the field, which names it where it has no title of its own. */
  heading?: string;
};

const tell = (message: string) => openAlert('TAVU', message, [{ text: strings.Alert.ok }], false);

/** A list of documents, each with a name of its own. A document is uploaded as soon as it is added. */
export const MultiAttachmentForm = observer((props: Props) => {
  const { id, model, headerName, heading, require, editable: isLocked } = props;
  const { GlobalStore } = useStores();
  const rows = useRows(model, id);
  const [file, setFile] = useState<PickedFile>();
  const [isAsked, setAsked] = useState(false);
  // The upload under way, if there is one. It is a ref because a second press must see it at once,
  // before a redraw.
  const adding = useRef<Promise<boolean>>(undefined);
  const nameField = useRef<FieldHandle>(null);
  /** The document that is not in the list yet. */
  const [entry] = useState(() => observable({ name: '' }));
  // A file is missing if a name was typed without one, or if the field is required and the list is
  // still empty. With one row listed and no name typed, nothing is missing.
  const lacksFile = !file && (!!entry.name || (!!require && rows.length === 0));
  // The message waits until the user presses Add or the form asks for the value, and typing in the
  // name hides it again.
  const fault = useFault(isAsked && lacksFile && strings.attachment.attach);
  const fileField = useRef<FieldHandle>(null);
  const control = useFieldHandle(undefined, { getValue: () => file, hasError: () => lacksFile }, fileField);

  const upload = async (name: string, picked: PickedFile) => {
    // All documents of such lists are kept under this one process.
    const { response, message = GENERIC_FAILURE } = await GlobalStore.uploadDocumentData(
      ProcessId.ltcHometown,
      picked,
    );
    const stored = response?.[0];
    // A missing answer and an empty list both count as failure. Name and file stay as they are, so
    // the user can press Add again without entering them anew.
    if (!stored) {
      showToast(message);
      return false;
    }
    // The row joins the list only after the upload, since its path and filename come from the
    // answer.
    rows.push(documentRow({ name, path: stored.base_path, filename: stored.filename }));
    entry.name = '';
    setFile(undefined);
    return true;
  };
  /** Answers whether the document is in the list. Until then a second press waits for the first. */
  const add = async () => {
    setAsked(true);
    // The name is read before the file is checked, so that an empty name can show its error even
    // when the file is missing too.
    const name = nameField.current?.getValue();
    if (!name || !file) return false;
    // The right side runs only if no upload is under way. A second press gets the same promise, so
    // the document is not uploaded and listed twice. Success and failure both clear the ref, which
    // lets a later press start a new upload.
    adding.current ??= upload(String(name), file).finally(() => {
      adding.current = undefined;
    });
    return adding.current;
  };

  useFieldHandle(
    id,
    {
      // A picked file that is not uploaded yet is not part of the value; it has to pass through
      // finish first.
      getValue: () => {
        setAsked(true);
        // only a file needs a name
        if (file) nameField.current?.getValue();
        else nameField.current?.setError?.('');
        return namedDocuments(rows);
      },
      // With neither file nor name there is nothing to do and the answer is true. A name without a
      // file gives false through add, and with both the answer is that of the upload.
      finish: async () => (!file && !entry.name) || add(),
      // Lists the picked file for the moment under its local path, without an upload, and returns
      // the function that takes it out again. That function removes the last row, so no other row
      // may be added in between.
      supposeFinished: () => {
        if (!file) return undefined;
        rows.push(documentRow({ name: file.name, path: file.uri, filename: file.name }));
        return () => {
          rows.pop();
        };
      },
      ...together(() => [nameField.current, fileField.current]),
    },
    props.handleRef,
  );

  const list = <AddViewFooter data={rows} editable={isLocked} />;
  // This return has to stay below the hooks, which must run in the same order whether or not the
  // field is locked.
  if (isLocked) return list;
  return (
    <FieldGroup
      title={headerName ?? strings.Common.attachment}
      hint={fileHint()}
      name={fileFieldName(headerName, heading)}
    >
      {/* the name belongs to the document, not to the form */}
      <FieldRegistry.Provider value={undefined}>
        <FloatingLabelInput
          id="name"
          model={entry}
          label="Document Name"
          onChange={() => setAsked(false)}
          handleRef={nameField}
        />
        <FileChooser
          ref={control}
          fault={fault}
          types={props.multiType}
          file={file}
          onPick={setFile}
          onRemove={() => setFile(undefined)}
          onCancel={() => tell('Canceled')}
          onFailure={(reason) => {
            tell(`Unknown Error: ${JSON.stringify(reason instanceof Error ? reason.message : reason)}`);
          }}
        />
        <FieldError {...fault} />
        <Button preset="action" text="Add" onPress={add} style={styles.add} />
        {list}
      </FieldRegistry.Provider>
    </FieldGroup>
  );
});

const styles = StyleSheet.create({
  add: { alignSelf: 'flex-end', marginTop: spacing[3], minWidth: 120 },
});
