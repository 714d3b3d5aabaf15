/*
 * Draws the image as a circle by rounding a square at half its size.
 */
import { Image } from 'react-native';
import { type RoundImageProps } from './RoundImageProps';

export const RoundImage = ({ uri, size, onError }: RoundImageProps) => (
  <Image
    source={{ uri }}
    onError={onError}
    style={{ width: size, height: size, borderRadius: size / 2, resizeMode: 'cover' }}
  />
);
