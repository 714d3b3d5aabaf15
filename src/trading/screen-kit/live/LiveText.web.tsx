import { useLayoutEffect, useRef } from 'react';
import { type Text as PlatformText } from 'react-native';
import { Text } from '~/design-system';
import { follow } from './Figure';
import { flat, leftToRight, plainDigits } from './flat';
import { type LiveTextProps } from './props';
import { writerOf } from './writerOf';

/** A text that ticks. React draws it empty, once; what it says is written straight into the page. */
export function LiveText({ text, color, style, ...look }: LiveTextProps) {
  const ref = useRef<PlatformText>(null);

  useLayoutEffect(() => follow(text, writerOf(ref.current as unknown as HTMLElement)), [text]);

  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    return follow(color, (value) => (element.style.color = value ?? ''));
  }, [color]);

  return <Text {...look} {...leftToRight} ref={ref} style={[flat, plainDigits, style]} />;
}
