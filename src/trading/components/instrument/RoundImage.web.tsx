import { type RoundImageProps } from './RoundImageProps';

/** A plain element: it costs a fraction of the phone's component, and a list scrolls past hundreds. */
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
