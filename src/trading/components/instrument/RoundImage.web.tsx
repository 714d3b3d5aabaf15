import { type RoundImageProps } from './RoundImageProps';

/**
 * Uses a plain `<img>`, because React Native's `Image` is several times slower, and scrolling lists render hundreds of
 * icons.
 */
export const RoundImage = ({ uri, size, onError }: RoundImageProps) => (
  <img
    src={uri}
    alt=""
    width={size}
    height={size}
    draggable={false}
    onError={onError}
    style={{ display: 'block', borderRadius: size / 2, objectFit: 'cover' }}
  />
);
