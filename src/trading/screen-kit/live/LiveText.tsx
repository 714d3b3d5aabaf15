import { Text } from '~/design-system';
import { LiveLetters } from './LiveLetters';
import { type LiveTextProps } from './props';
import { useLive } from './useLive';

/** A text that ticks. */
export function LiveText({ text, color, ...look }: LiveTextProps) {
  const ink = useLive(color);
  return (
    <Text {...look} style={ink === undefined ? look.style : [look.style, { color: ink }]}>
      <LiveLetters text={text} />
    </Text>
  );
}
