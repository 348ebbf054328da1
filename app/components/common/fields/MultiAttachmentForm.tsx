import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GENERIC_FAILURE } from '../../../core/answers';
import { writeBound } from '../../../core/bound';
import { ProcessId } from '../../../core/constants';
import { documentRow, type NamedDocument } from '../../../core/documents';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { spacing } from '../../../core/theme';
import { showToast } from '../../../core/Utils';
import { openAlert } from '../../../platform/alert';
import type { PickedFile } from '../../../platform/files';
import { Button } from '../basics/Button';
import { FileChooser, fileHint } from '../choosers/FileChooser';
import { FieldGroup } from '../forms/FieldGroup';
import type { AddFormRow, FieldHandle, FieldProps } from '../forms/fields';
import { isRecord } from '../forms/rows';
import { FieldRegistry, useFieldHandle } from '../forms/useField';
import { useSharedRows } from '../forms/useSharedRows';
import { AddViewFooter } from './AddViewFooter';
import { FloatingLabelInput } from './FloatingLabelInput';

type Props = FieldProps<'multiAttachment'> & {
  /** The heading right above the field, which names it where it has no title of its own. */
  heading?: string;
};

const tell = (message: string) => openAlert('TAVU', message, [{ text: strings.Alert.ok }], false);

/** A list of documents, each with a name of its own. A document is uploaded as soon as it is added. */
export const MultiAttachmentForm = observer((props: Props) => {
  const { id, model, headerName, heading, editable: isLocked } = props;
  const { GlobalStore } = useStores();
  const rows = useSharedRows({ given: props.multiFileRes, model, modelKey: 'multiAttachKey' });
  const [file, setFile] = useState<PickedFile>();
  const isAdding = useRef(false);
  const nameField = useRef<FieldHandle>(undefined);

  const add = async () => {
    const name = nameField.current?.getValue();
    if (isAdding.current || !name || !file) return false;
    isAdding.current = true;
    // All documents of such lists are kept under this one process.
    const { response } = await GlobalStore.uploadDocumentData(ProcessId.ltcHometown, file);
    isAdding.current = false;
    const stored = response?.[0];
    if (!stored) {
      showToast(GENERIC_FAILURE);
      return false;
    }
    rows.push(documentRow({ name: String(name), path: stored.base_path, filename: stored.filename }));
    nameField.current?.setValue?.('');
    setFile(undefined);
    return true;
  };

  useFieldHandle(
    id,
    {
      getValue: () => {
        const documents = rows.map(toDocument);
        writeBound(model, id, documents);
        return documents;
      },
      finish: async () => !file || add(),
    },
    props.handleRef,
  );

  const list = <AddViewFooter data={rows} editable={isLocked} />;
  if (isLocked) return list;
  return (
    <FieldGroup
      title={headerName ?? strings.Common.attachment}
      hint={fileHint()}
      name={headerName ?? heading}
    >
      {/* the name belongs to the document, not to the form */}
      <FieldRegistry.Provider value={undefined}>
        <FloatingLabelInput
          label="Document Name"
          handleRef={(handle) => {
            nameField.current = handle;
          }}
        />
        <FileChooser
          types={props.multiType}
          file={file}
          onPick={setFile}
          onRemove={() => setFile(undefined)}
          onCancel={() => tell('Canceled')}
          onFailure={(reason) => {
            tell(`Unknown Error: ${JSON.stringify(reason instanceof Error ? reason.message : reason)}`);
          }}
        />
        <Button preset="action" text="Add" onPress={add} style={styles.add} />
        {list}
      </FieldRegistry.Provider>
    </FieldGroup>
  );
});

function toDocument({ 0: name, 1: document }: AddFormRow): NamedDocument {
  const text = (entry: unknown, key: string) => String((isRecord(entry) && entry[key]) || '');
  return { name: text(name, 'label'), path: text(document, 'value'), filename: text(document, 'fileName') };
}

const styles = StyleSheet.create({
  add: { alignSelf: 'flex-end', marginTop: spacing[3], minWidth: 120 },
});
