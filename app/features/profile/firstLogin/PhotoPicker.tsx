import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { Image } from '../../../components/common/basics/Image';
import { Text } from '../../../components/common/basics/Text';
import { useOnePress } from '../../../components/common/basics/useOnePress';
import { GENERIC_FAILURE } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { useStores } from '../../../core/stores';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { showToast } from '../../../core/Utils';
import type { PickedImage } from '../../../platform/files';
import { pickPhoto } from '../../../platform/photo';

const SIZE = 112;

/** The employee's photo. A new one is stored as soon as it is taken. */
export const PhotoPicker = observer(() => {
  const { AuthStore, Corehr, GlobalStore } = useStores();
  const [taken, setTaken] = useState<PickedImage>();

  const [save, isSaving] = useOnePress((photo: PickedImage) =>
    Corehr.run(async () => {
      const upload = await GlobalStore.uploadDocumentData(ProcessId.employeeProfileUpdate, photo);
      const path = upload.response?.[0]?.base_path;
      if (!path || !(await Corehr.employeePictureUpdate(path))) showToast(GENERIC_FAILURE);
    }),
  );
  const change = async () => {
    const photo = await pickPhoto().catch(() => 'cancelled' as const);
    if (photo === 'cancelled') return;
    // the browser's chooser can be talked into offering any file
    if (!photo.type.startsWith('image/')) return showToast('Please select Profile Image');
    setTaken(photo);
    await save(photo);
  };

  const isLost = taken && !isSaving && !AuthStore.profileImage;
  return (
    <>
      <Pressable
        role="button"
        aria-label="Change photo"
        onPress={change}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <View style={styles.frame}>
          <Photo stored={AuthStore.profileImage} taken={taken?.base64} />
        </View>
        <View style={styles.badge}>
          <Image source={Images.camera} resizeMode="contain" style={styles.camera} />
        </View>
      </Pressable>
      {isLost && <Text style={styles.lost}>This photo could not be saved. Please try again.</Text>}
    </>
  );
});

function Photo({ stored, taken }: { stored: string; taken?: string }) {
  if (stored) return <Image source={{ uri: `data:image/png;base64,${stored}` }} style={styles.photo} />;
  if (taken) return <Image source={{ uri: `data:image/jpeg;base64,${taken}` }} style={styles.photo} />;
  return <Image source={Images.defaultProfile} resizeMode="contain" style={styles.nobody} />;
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', marginTop: spacing[4] },
  pressed: { opacity: 0.7 },
  frame: {
    alignItems: 'center',
    backgroundColor: palette.LightPrimary,
    borderRadius: SIZE / 2,
    height: SIZE,
    justifyContent: 'center',
    overflow: 'hidden',
    width: SIZE,
  },
  photo: { height: SIZE, width: SIZE },
  nobody: { height: 56, tintColor: palette.PRIMARY, width: 56 },
  badge: {
    alignItems: 'center',
    backgroundColor: palette.darkGreen,
    borderColor: palette.white,
    borderRadius: 20,
    borderWidth: 3,
    bottom: 0,
    height: 40,
    justifyContent: 'center',
    position: 'absolute',
    right: -4,
    width: 40,
  },
  lost: {
    ...Specs.fontRegular,
    color: palette.errorRed,
    fontSize: FontSizes.thirTeen,
    marginTop: spacing[3],
    textAlign: 'center',
  },
  camera: { height: 18, tintColor: palette.white, width: 18 },
});
