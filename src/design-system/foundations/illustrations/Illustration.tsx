import { Image } from 'react-native';
import { type IllustrationName } from './IllustrationName';
import { useIllustrationImage } from './useIllustrationImage';

interface IllustrationImageProps {
  /** A complete picture as a data address; without one the box stays empty. */
  address: string | undefined;
  width: number;
  height: number;
}

export function IllustrationImage({ address, width, height }: IllustrationImageProps) {
  return <Image source={address ? { uri: address } : undefined} style={{ width, height }} />;
}

export interface IllustrationProps {
  name: `${IllustrationName}`;
  width: number;
  height: number;
}

/** A built-in picture in a box of the given size, the same in both themes. */
export function Illustration({ name, width, height }: IllustrationProps) {
  return <IllustrationImage address={useIllustrationImage(name)} width={width} height={height} />;
}
