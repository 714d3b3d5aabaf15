import { MeasureMode } from 'yoga-layout/load';
import { Segmenter } from './hermes';
import letterWidths from './letterWidths.json';
import type { Props } from './shadowTree';
import { drawn, type Measured, type Run, usualSize } from './texts';

const letters = Array.from(letterWidths.letters);
const tableOf = (hundredths: string) =>
  new Map(hundredths.split(' ').map((width, index) => [letters[index], Number(width) / 100]));
/** By weight, how wide each letter of Roboto is at a size of 1. */
const widths = (['700', '600', '500', '400'] as const).map(
  (weight) => [Number(weight) - 50, tableOf(letterWidths[weight])] as const,
);

function widthsFor({ fontWeight }: Props) {
  const weight = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
  return widths.find(([least]) => weight >= least)?.[1] ?? widths.at(-1)![1];
}

/** Signs as wide as they are high, as those of Chinese, Japanese and Korean. */
const wide =
  '[\\u1100-\\u115f\\u2e80-\\ua4cf\\uac00-\\ud7a3\\uf900-\\ufaff\\ufe30-\\ufe4f\\uff01-\\uff60\\uffe0-\\uffe6\\p{Emoji_Presentation}]';
const isWide = new RegExp(wide, 'u');
/** Of a sign that the table doesn't know: most are about as wide as a digit, and accents stand over the letter before. */
const widthOf = (sign: string) => (isWide.test(sign) ? 1 : /\p{Mn}/u.test(sign) ? 0 : 0.56);

/** Where a line may end: after spaces and hyphens, and beside each wide sign but for its punctuation. */
const lineEnds = new RegExp(
  [
    '(?<=\\n)',
    '(?<= )(?! )',
    '(?<=\\p{L}[-–/])(?=\\p{L})',
    `(?<=${wide})(?![\\p{P}ー \\n])`,
    `(?<![\\p{Ps}\\p{Pi}])(?=${wide})(?![\\p{P}ー])`,
  ].join('|'),
  'u',
);
/** Thai has no spaces between its words. */
const thaiWords = new Segmenter('th', { granularity: 'word' });
const partsOf = (text: string) =>
  text
    .split(lineEnds)
    .flatMap((part) =>
      /\p{Script=Thai}/u.test(part) ? Array.from(thaiWords.segment(part), ({ segment }) => segment) : [part],
    );

/** What stays on one line as long as it finds room there, and the spaces after it, which need none at a line's end. */
export type Word = { signs: string[]; widths: number[]; width: number; spaces: number; endsLine: boolean };

function wordsIn(runs: Run[]): Word[] {
  const all = runs.flatMap((run) => {
    const size = Number(run.props.fontSize ?? usualSize);
    const table = widthsFor(run.props);
    const spacing = Number(run.props.letterSpacing ?? 0);
    return Array.from(drawn(run), (sign) => size * (table.get(sign) ?? widthOf(sign)) + spacing);
  });
  let at = 0;
  return partsOf(runs.map(drawn).join('')).map((part) => {
    const signs = Array.from(part.trimEnd());
    const end = at + signs.length;
    const word = { signs, widths: all.slice(at, end), endsLine: part.endsWith('\n') };
    at += Array.from(part).length;
    const sum = (list: number[]) => list.reduce((total, width) => total + width, 0);
    return { ...word, width: sum(word.widths), spaces: sum(all.slice(end, word.endsLine ? at - 1 : at)) };
  });
}

export type Line = { text: string; width: number; /** It ends within a word. */ isBroken?: boolean };

/** Breaks a text into lines by the widths of Roboto's letters. */
export function linesIn(text: Measured, room: number): Line[] {
  const words = (text.words ??= wordsIn(text.runs));
  const limit = room + 0.4;
  const lines: Line[] = [];
  let line: Line = { text: '', width: 0 };
  /** Where the next word begins. */
  let end = 0;
  const endLine = (isBroken = false) => {
    lines.push({ ...line, isBroken });
    line = { text: '', width: 0 };
    end = 0;
  };
  for (const { signs, widths: each, width, spaces, endsLine } of words) {
    if (end > 0 && end + width > limit) endLine();
    signs.forEach((sign, index) => {
      // Only a word that is wider than a whole line gets here with too little room.
      if (end > 0 && end + each[index]! > limit) endLine(true);
      line.text += sign;
      line.width = end += each[index]!;
    });
    if (spaces) line.text += ' ';
    end += spaces;
    if (endsLine) endLine();
  }
  lines.push(line);
  return lines;
}

/** How large a text is with so much room for its lines. */
export function measureText(text: Measured, width: number, mode: MeasureMode) {
  const limit = mode === MeasureMode.Undefined ? Infinity : width;
  const lines = linesIn(text, limit);
  // What is cut ends with an ellipsis at the edge.
  const isCut = text.lines > 0 && lines.length > text.lines;
  const widest = isCut ? limit : Math.min(limit, Math.max(...lines.map((line) => line.width)));
  const tallest = Math.max(...text.runs.map(({ props }) => Math.ceil(Number(props.fontSize ?? usualSize) * 1.172)), 0);
  return {
    width: mode === MeasureMode.Exactly ? width : Math.ceil(widest * 3) / 3,
    height: (isCut ? text.lines : lines.length) * (text.lineHeight ?? tallest),
  };
}
