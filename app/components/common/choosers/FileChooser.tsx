/*
 * Lets the user pick a file and shows the one picked, with the texts that name such a field and
 * its limits. The file belongs to the parent: it comes in as `file`, and the cross only calls
 * `onRemove`. Upload progress comes from the shared `GlobalStore`, which is why the component is
 * an observer and has to match the progress to its own file.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import type { PickedFile } from '../../../platform/files';
import { Button } from '../basics/Button';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import type { Fault } from '../forms/FieldError';
import { type FilePickerOptions, useFilePicker } from './useFilePicker';

/** The limits, for the title's line. They name PDF and JPEG whatever the field takes. */
export function fileHint(size = 5): string {
  // Begins with a space so that it can be put right after a title. The `size` here is only text
  // and limits nothing by itself.
  return ` (${strings.attachment.size} ${size} MB. ${strings.attachment.format})`;
}

/**
 * A field titled only "Attachment" goes by the heading line right above it. A line that ends as a sentence does
 * is a text, not a heading.
 */
export function fileFieldName(title: string | undefined, heading = ''): string | undefined {
  const isUntitled = !title || title === strings.Common.attachment;
  // 'Medical papers' is returned as the name, while 'Add your papers: ' is not, since spaces after
  // the closing mark are allowed for. A field with a title of its own gets undefined.
  return isUntitled && !/[.:;]\s*$/.test(heading) ? heading : undefined;
}

type Props = FilePickerOptions & { ref?: Ref<View>; fault?: Fault; file?: PickedFile; onRemove(): void };

/**
 * The file picked, with its progress while it is uploaded, and the button that picks one. The file comes where the
 * finger was, so that it is seen also at the end of a dialog.
 */
export const FileChooser = observer(({ ref, fault, file, onRemove, ...options }: Props) => {
  const pick = useFilePicker(options);
  const upload = useStores().GlobalStore.uploadProgress;
  // Compared by `uri`, as the progress may belong to another chooser's file. A share of 0.456
  // gives 46. Undefined means that this file is not being uploaded; 0 is a real value, so the
  // checks below compare with undefined rather than test for truth. While there is a percentage,
  // the cross is disabled.
  const percent = upload && upload.uri === file?.uri ? Math.round(upload.share * 100) : undefined;
  return (
    <>
      {file && (
        <View style={styles.file}>
          <View style={styles.line}>
            <Image source={Images.attachment} style={styles.icon} />
            <View style={styles.texts}>
              <Text style={styles.name}>{file.name}</Text>
              <Text style={styles.size}>
                {percent === undefined ? sizeText(file.size) : `Uploading ${percent} %`}
              </Text>
            </View>
            <Pressable
              role="button"
              aria-label="Remove document"
              disabled={percent !== undefined}
              onPress={onRemove}
              style={styles.cross}
            >
              <Image source={Images.cross} style={styles.crossImage} />
            </Pressable>
          </View>
          {percent !== undefined && <View style={[styles.progress, { width: `${percent}%` }]} />}
        </View>
      )}
      <Button ref={ref} {...fault?.control} preset="outline" onPress={pick} style={styles.button}>
        <Image source={Images.upload} style={styles.buttonImage} />
        <Text style={styles.buttonText}>{strings.attachment.upload}</Text>
      </Button>
    </>
  );
});

/**
 * An unknown size gives an empty line rather than a false 0 KB.
 */
function sizeText(bytes?: number): string {
  if (bytes === undefined) return '';
  // Kilobytes are rounded up, so a file of 1 byte shows 1 KB. From 100,000 bytes on it is
  // megabytes with one decimal: 100,000 gives 0.1 MB and 2,340,000 gives 2.3 MB.
  return bytes < 100_000 ? `${Math.ceil(bytes / 1000)} KB` : `${(bytes / 1_000_000).toFixed(1)} MB`;
}

/**
 * `overflow` in `file` clips the progress bar to the rounded corners.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: spacing[2],
    marginTop: spacing[2],
    minHeight: 44,
  },
  buttonImage: { height: 18, tintColor: palette.darkGreen, width: 18 },
  buttonText: { ...Specs.fontSemibold, color: palette.darkGreen, fontSize: FontSizes.fourTeen },
  file: {
    backgroundColor: palette.LightPrimary,
    borderRadius: 10,
    marginTop: spacing[2],
    overflow: 'hidden',
  },
  line: { alignItems: 'center', flexDirection: 'row', gap: spacing[2], paddingLeft: spacing[3] },
  icon: { height: 20, tintColor: palette.darkGreen, width: 20 },
  texts: { flex: 1, paddingVertical: spacing[2] },
  name: { ...Specs.fontMedium, color: palette.darkBlack, fontSize: FontSizes.fourTeen },
  size: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.twelve },
  cross: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  crossImage: { height: 16, tintColor: palette.TEXT, width: 16 },
  progress: { backgroundColor: palette.PRIMARY, height: 4 },
});
