import type { Letters } from './lines';
import { isAndroid } from './machine';
import { screen } from './screen';
import { type Family, isField, isText, type Props, propsOf, type ShadowNode, textIn } from './shadowTree';

/** Letters of one look: the text, then what decides its size. */
export type Run = { text: string; props: Props };

export const usualSize = 14;

/** A text as it is drawn: capitals are wider. */
export const drawn = ({ text, props }: Run) => (props.textTransform === 'uppercase' ? text.toUpperCase() : text);

/** A text's props with its letters as large as the customer wants them (TextAttributeProps.kt, RCTAttributedTextUtils.mm). */
export function enlarged(props: Props): Props {
  if (screen.fontScale === 1 || props.allowFontScaling === false) return props;
  const most = Number(props.maxFontSizeMultiplier ?? 0);
  const times = most >= 1 ? Math.min(screen.fontScale, most) : screen.fontScale;
  const grown: Props = { fontSize: usualSize, ...props };
  for (const name of isAndroid ? ['fontSize', 'lineHeight', 'letterSpacing'] : ['fontSize', 'lineHeight'])
    if (grown[name] !== undefined) grown[name] = Number(grown[name]) * times;
  return grown;
}

/** The runs of a text. Views among the words go into `inner`. */
export function runsOf(item: ShadowNode, inner: ShadowNode[] = [], look = propsOf(item.family)): Run[] {
  return item.children.flatMap((child) => {
    const { name } = child.family;
    if (name === 'RCTRawText') return [{ text: textIn(child.props, 'text'), props: enlarged(look) }];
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

export type Measured = { runs: Run[]; lineHeight?: number; lines: number; letters?: Letters };

/** What the size of a leaf depends on; nothing for a view, which is as large as its children say. */
export function measuredText(item: ShadowNode): Measured | undefined {
  const props = enlarged(propsOf(item.family));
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
