import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { useTheme } from '~/design-system';
import { digitsFont } from './digitsFont';
import { watchLiveValue } from './LiveValue';
import { type LiveValueWithUnitProps } from './liveProps';
import { createTextWriter } from './createTextWriter';

/** Live value in a small font, followed by its unit. The value is written directly to the DOM. */
export function LiveValueWithUnit({ text, color, unit }: LiveValueWithUnitProps) {
  const ref = useRef<HTMLSpanElement>(null);
  const { fontSecondary } = useTheme().colors;

  useLayoutEffect(() => watchLiveValue(text, createTextWriter(ref.current as HTMLElement)), [text]);

  useLayoutEffect(() => {
    const { style } = ref.current as HTMLElement;
    return watchLiveValue(color, (value) => (style.color = value));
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
