import { Text } from '~/design-system';
import { LiveTextContent } from './LiveTextContent';
import { type LiveTextProps } from './liveProps';
import { useLiveValue } from './useLiveValue';

export function LiveText({ text, color, ...textProps }: LiveTextProps) {
  const currentColor = useLiveValue(color);
  return (
    <Text
      {...textProps}
      style={currentColor === undefined ? textProps.style : [textProps.style, { color: currentColor }]}
    >
      <LiveTextContent text={text} />
    </Text>
  );
}
