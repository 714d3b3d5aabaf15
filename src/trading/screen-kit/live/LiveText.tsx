import { Text } from '~/design-system';
import { type LiveTextProps } from './props';
import { useLive } from './useLive';

/** A text that ticks. */
export function LiveText({ text, color, ...look }: LiveTextProps) {
  const ink = useLive(color);
  return (
    <Text {...look} style={ink === undefined ? look.style : [look.style, { color: ink }]}>
      {useLive(text)}
    </Text>
  );
}
