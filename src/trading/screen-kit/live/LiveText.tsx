import { Text } from '~/design-system';
import { LiveTextContent } from './LiveTextContent';
import { type LiveTextProps } from './liveProps';
import { useLiveValue } from './useLiveValue';

/** A text that ticks. */
export function LiveText({ text, color, ...look }: LiveTextProps) {
  const ink = useLiveValue(color);
  return (
    <Text {...look} style={ink === undefined ? look.style : [look.style, { color: ink }]}>
      <LiveTextContent text={text} />
    </Text>
  );
}
