import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { useTheme } from '~/design-system';
import { digitsFont } from './digitsFont';
import { follow } from './Figure';
import { type LiveLineProps } from './props';
import { writerOf } from './writerOf';

/** A small figure that ticks, with its unit. It is written straight into the page. */
export function LiveLine({ text, color, unit }: LiveLineProps) {
  const ref = useRef<HTMLSpanElement>(null);
  const { fontSecondary } = useTheme().colors;

  useLayoutEffect(() => follow(text, writerOf(ref.current as HTMLElement)), [text]);

  useLayoutEffect(() => {
    const { style } = ref.current as HTMLElement;
    return follow(color, (value) => (style.color = value));
  }, [color]);

  return (
    <div style={{ ...line, color: fontSecondary }}>
      <span ref={ref} />
      {` ${unit}`}
    </div>
  );
}

const line: CSSProperties = { ...digitsFont, fontSize: 11, lineHeight: 1.5, textAlign: 'left', whiteSpace: 'nowrap' };
