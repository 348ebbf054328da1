import { type ImageProps, Image as NativeImage } from 'react-native';

type Props = Pick<ImageProps, 'source' | 'style' | 'resizeMode'>;

/** A picture beside a text that says the same: screen readers pass over it. */
export function Image({ source, style, resizeMode }: Props) {
  if (!source) return null;
  return <NativeImage aria-hidden source={source} style={style} resizeMode={resizeMode} />;
}
