import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { derive, watchLiveValue } from './LiveValue';
import { staticPosition } from './webStyles';
import { type LiveViewProps } from './liveProps';

/** View whose visibility, position and background depend on live values. Changes are written directly to the DOM. */
export function LiveView({ hidden, shift, backgroundColor, style, children }: LiveViewProps) {
  const ref = useRef<View>(null);

  useLayoutEffect(() => {
    const { style: elementStyle } = ref.current as unknown as HTMLElement;
    return watchLiveValue(hidden, (isHidden) => (elementStyle.visibility = isHidden ? 'hidden' : ''));
  }, [hidden]);

  useLayoutEffect(() => {
    const { style: elementStyle } = ref.current as unknown as HTMLElement;
    return watchLiveValue(
      derive([shift], toPercent),
      (percent) => (elementStyle.marginLeft = percent === undefined ? '' : `${percent}%`),
    );
  }, [shift]);

  useLayoutEffect(() => {
    const { style: elementStyle } = ref.current as unknown as HTMLElement;
    return watchLiveValue(backgroundColor, (color) => (elementStyle.backgroundColor = color ?? ''));
  }, [backgroundColor]);

  return (
    <View ref={ref} pointerEvents="none" style={[staticPosition, style]}>
      {children}
    </View>
  );
}

/** Rounds to half percentages to skip changes of less than a pixel. */
const toPercent = (fraction?: number) => fraction && Math.round(fraction * 200) / 2;
