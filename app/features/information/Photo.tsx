import { StyleSheet, View } from 'react-native';
import { Images } from '../../assets/Images';
import { Image } from '../../components/common/basics/Image';
import { palette } from '../../core/theme';
import { urlFor } from '../../services/ServiceEnum';

interface Props {
  /** The stored picture. Without it, and until it has come, a general one shows. */
  path?: string;
  size: number;
}

/** An employee's round photo. */
export function Photo({ path, size }: Props) {
  const round = { borderRadius: size / 2, height: size, width: size };
  return (
    <View style={[styles.frame, round]}>
      <Image
        source={Images.defaultProfile}
        resizeMode="contain"
        style={{ height: size * 0.6, width: size * 0.6 }}
      />
      {path && <Image source={{ uri: urlFor(`image/${encodeURI(path)}`) }} style={[styles.photo, round]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    backgroundColor: palette.grey6,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  photo: { position: 'absolute' },
});
