import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { useTheme } from '~/design-system';
import { digitsFont } from './digitsFont';
import { watchValue } from './LiveValue';
import { type LiveValueWithUnitProps } from './liveProps';
import { createTextWriter } from './createTextWriter';

/** A small figure that ticks, with its unit. It is written straight into the page. */
export function LiveValueWithUnit({ text, color, unit }: LiveValueWithUnitProps) {
  const ref = useRef<HTMLSpanElement>(null);
  const { fontSecondary } = useTheme().colors;

  useLayoutEffect(() => watchValue(text, createTextWriter(ref.current as HTMLElement)), [text]);

  useLayoutEffect(() => {
    const { style } = ref.current as HTMLElement;
    return watchValue(color, (value) => (style.color = value));
  }, [color]);

  return (
    <div style={{ ...textStyle, color: fontSecondary }}>
      <span ref={ref} />
      {` ${unit}`}
    </div>
  );
}

const textStyle: CSSProperties = {
  ...digitsFont,
  fontSize: 11,
  lineHeight: 1.5,
  textAlign: 'left',
  whiteSpace: 'nowrap',
};
