import { useLayoutEffect, useRef } from 'react';
import { type Text as PlatformText } from 'react-native';
import { Text } from '~/design-system';
import { watchLiveValue } from './LiveValue';
import { leftToRightProps, noKerning, staticPosition } from './webStyles';
import { type LiveTextProps } from './liveProps';
import { createTextWriter } from './createTextWriter';

/**
 * Text that updates with a live value. React renders it without content, and changes are written directly to the DOM.
 */
export function LiveText({ text, color, style, ...textProps }: LiveTextProps) {
  const ref = useRef<PlatformText>(null);

  useLayoutEffect(() => watchLiveValue(text, createTextWriter(ref.current as unknown as HTMLElement)), [text]);

  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    return watchLiveValue(color, (value) => (element.style.color = value ?? ''));
  }, [color]);

  return <Text {...textProps} {...leftToRightProps} ref={ref} style={[staticPosition, noKerning, style]} />;
}
