import { Image } from 'react-native';
import { type IllustrationName } from './IllustrationName';
import { useIllustrationImage } from './useIllustrationImage';

interface IllustrationImageProps {
  /** Image as a data URI. If undefined, the box stays empty. */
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

/** Built-in image, which looks the same in both themes. */
export function Illustration({ name, width, height }: IllustrationProps) {
  return <IllustrationImage uri={useIllustrationImage(name)} width={width} height={height} />;
}
