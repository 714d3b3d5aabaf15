import { type RoundImageProps } from './RoundImageProps';

/**
 * Uses a plain `<img>`, because React Native's component is several times as expensive, and lists show hundreds of
 * these while the user scrolls.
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
