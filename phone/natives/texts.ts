import { MeasureMode } from 'yoga-layout/load';
import letterWidths from './letterWidths.json';
import { type Family, isField, isText, type Props, propsOf, type ShadowNode, textIn } from './shadowTree';

/** Letters of one look: the text, then what decides its size. */
export type Run = { text: string; props: Props };

const letters = Array.from(letterWidths.letters);
const tableOf = (hundredths: string) =>
  new Map(hundredths.split(' ').map((width, index) => [letters[index], Number(width) / 100]));
/** By weight, how wide each letter of Roboto is at a size of 1. */
const widths = (['700', '600', '500', '400'] as const).map(
  (weight) => [Number(weight) - 50, tableOf(letterWidths[weight])] as const,
);
/** A sign that the table doesn't know is about as wide as a digit. */
const usualWidth = 0.56;

function widthsFor({ fontWeight }: Props) {
  const weight = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
  return widths.find(([least]) => weight >= least)?.[1] ?? widths.at(-1)![1];
}

/** A text as it is drawn: capitals are wider. */
const drawn = ({ text, props }: Run) => (props.textTransform === 'uppercase' ? text.toUpperCase() : text);

/** The runs of a text. Views among the words go into `inner`. */
export function runsOf(item: ShadowNode, inner: ShadowNode[] = [], look = propsOf(item.family)): Run[] {
  return item.children.flatMap((child) => {
    const { name } = child.family;
    if (name === 'RCTRawText') return [{ text: textIn(child.props, 'text'), props: look }];
    if (name === 'RCTVirtualText') return runsOf(child, inner, { ...look, ...child.props });
    inner.push(child);
    return [];
  });
}

export const wordsOf = (item: ShadowNode) =>
  runsOf(item)
    .map(({ text }) => text)
    .join('');

/** What a field shows: what was typed, else what the script says, else the words that stand in for it. */
export const valueOf = (family: Family) => family.typed ?? textIn(propsOf(family), 'text');

export type Measured = { runs: Run[]; lineHeight?: number; lines: number };

/** What the size of a leaf depends on; nothing for a view, which is as large as its children say. */
export function measuredText(item: ShadowNode): Measured | undefined {
  const props = propsOf(item.family);
  const lineHeight = props.lineHeight as number | undefined;
  if (isField(item.family)) {
    const text = valueOf(item.family) || textIn(props, 'placeholder');
    return { runs: [{ text, props }], lineHeight, lines: props.multiline ? 0 : 1 };
  }
  if (!isText(item.family)) return undefined;
  const inner: ShadowNode[] = [];
  const runs = runsOf(item, inner);
  // A text of nothing but views is as high as they are (TextLayoutManager.kt leaves out the span for the line's height).
  if (inner.length > 0 && !runs.some(({ text }) => text.trim())) return undefined;
  return { runs, lineHeight, lines: Number(props.numberOfLines ?? 0) };
}

/** Breaks a text into lines by the widths of Roboto's letters. */
export function measureText({ runs, lineHeight, lines: most }: Measured, width: number, mode: MeasureMode) {
  const limit = mode === MeasureMode.Undefined ? Infinity : width;
  let lines = 1;
  let [line, word, widest, tallest] = [0, 0, 0, 0];
  // A space at the end of a line takes no room.
  let spaces = 0;
  const endWord = () => {
    if (line > 0 && line + word > limit + 0.4) {
      lines += 1;
      line = 0;
    }
    line += word;
    widest = Math.max(widest, Math.min(line, limit));
    line += spaces;
    word = spaces = 0;
  };
  for (const run of runs) {
    const { props } = run;
    const size = Number(props.fontSize ?? 14);
    const table = widthsFor(props);
    tallest = Math.max(tallest, Math.ceil(size * 1.172));
    for (const sign of drawn(run)) {
      if (sign === '\n') {
        endWord();
        lines += 1;
        line = 0;
        continue;
      }
      if (sign !== ' ' && spaces) endWord();
      const wide = size * (table.get(sign) ?? usualWidth) + Number(props.letterSpacing ?? 0);
      if (sign === ' ') spaces += wide;
      else word += wide;
    }
  }
  endWord();
  return {
    width: mode === MeasureMode.Exactly ? width : Math.ceil(widest * 3) / 3,
    height: (most ? Math.min(lines, most) : lines) * (lineHeight ?? tallest),
  };
}
