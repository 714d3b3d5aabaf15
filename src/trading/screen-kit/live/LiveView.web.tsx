import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { derive, watchValue } from './LiveValue';
import { staticPosition } from './webStyles';
import { type LiveViewProps } from './liveProps';

/** A box that appears, disappears, moves or changes its colour with a figure, without being drawn again. */
export function LiveView({ hidden, shift, fill, style, children }: LiveViewProps) {
  const ref = useRef<View>(null);

  useLayoutEffect(() => {
    const { style: own } = ref.current as unknown as HTMLElement;
    return watchValue(hidden, (isHidden) => (own.visibility = isHidden ? 'hidden' : ''));
  }, [hidden]);

  useLayoutEffect(() => {
    const { style: own } = ref.current as unknown as HTMLElement;
    return watchValue(
      derive([shift], toPercent),
      (percent) => (own.marginLeft = percent === undefined ? '' : `${percent}%`),
    );
  }, [shift]);

  useLayoutEffect(() => {
    const { style: own } = ref.current as unknown as HTMLElement;
    return watchValue(fill, (color) => (own.backgroundColor = color ?? ''));
  }, [fill]);

  return (
    <View ref={ref} pointerEvents="none" style={[staticPosition, style]}>
      {children}
    </View>
  );
}

/** In percent, in steps of half a percent: most ticks would move a box by less than a pixel. */
const toPercent = (part?: number) => part && Math.round(part * 200) / 2;
