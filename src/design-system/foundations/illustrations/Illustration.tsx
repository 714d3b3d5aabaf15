import { Image } from 'react-native';
import { type IllustrationName } from './IllustrationName';
import { useIllustrationImage } from './useIllustrationImage';

interface IllustrationImageProps {
  /** A complete picture as a data address; without one the box stays empty. */
  uri: string | undefined;
  width: number;
  height: number;
}

export function IllustrationImage({ uri, width, height }: IllustrationImageProps) {
  return <Image source={uri ? { uri } : undefined} style={{ width, height }} />;
}

export interface IllustrationProps {
  name: `${IllustrationName}`;
  width: number;
  height: number;
}

/** A built-in picture in a box of the given size, the same in both themes. */
export function Illustration({ name, width, height }: IllustrationProps) {
  return <IllustrationImage uri={useIllustrationImage(name)} width={width} height={height} />;
}
