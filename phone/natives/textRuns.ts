import type { MeasuredCharacters } from './textMeasurement';
import { isAndroid } from './engineEnvironment';
import { screen } from './screen';
import {
  getStringProp,
  getViewProps,
  isTextField,
  isTextView,
  type Props,
  type ShadowNode,
  type ShadowNodeFamily,
} from './shadowTree';

/** Letters of one look: the text, then what decides its size. */
export type TextRun = { text: string; props: Props };

export const defaultFontSize = 14;

/** A text as it is drawn: capitals are wider. */
export const applyTextTransform = ({ text, props }: TextRun) =>
  props.textTransform === 'uppercase' ? text.toUpperCase() : text;

/** A text's props with its letters as large as the customer wants them (TextAttributeProps.kt, RCTAttributedTextUtils.mm). */
export function applyFontScale(props: Props): Props {
  if (screen.fontScale === 1 || props.allowFontScaling === false) return props;
  const most = Number(props.maxFontSizeMultiplier ?? 0);
  const times = most >= 1 ? Math.min(screen.fontScale, most) : screen.fontScale;
  const grown: Props = { fontSize: defaultFontSize, ...props };
  for (const name of isAndroid ? ['fontSize', 'lineHeight', 'letterSpacing'] : ['fontSize', 'lineHeight'])
    if (grown[name] !== undefined) grown[name] = Number(grown[name]) * times;
  return grown;
}

/** The runs of a text. Views among the words go into `inner`. */
export function getTextRuns(item: ShadowNode, inner: ShadowNode[] = [], look = getViewProps(item.family)): TextRun[] {
  return item.children.flatMap((child) => {
    const { name } = child.family;
    if (name === 'RCTRawText') return [{ text: getStringProp(child.props, 'text'), props: applyFontScale(look) }];
    if (name === 'RCTVirtualText') return getTextRuns(child, inner, { ...look, ...child.props });
    inner.push(child);
    return [];
  });
}

export const getTextContent = (item: ShadowNode) =>
  getTextRuns(item)
    .map(({ text }) => text)
    .join('');

/** What a field shows: what was typed, else what the script says, else the words that stand in for it. */
export const getFieldValue = (family: ShadowNodeFamily) =>
  family.typedText ?? getStringProp(getViewProps(family), 'text');

export type MeasurableText = {
  runs: TextRun[];
  lineHeight?: number;
  maxLines: number;
  characters?: MeasuredCharacters;
};

/** What the size of a leaf depends on; nothing for a view, which is as large as its children say. */
export function getMeasurableText(item: ShadowNode): MeasurableText | undefined {
  const props = applyFontScale(getViewProps(item.family));
  const lineHeight = props.lineHeight as number | undefined;
  if (isTextField(item.family)) {
    const text = getFieldValue(item.family) || getStringProp(props, 'placeholder');
    return { runs: [{ text, props }], lineHeight, maxLines: props.multiline ? 0 : 1 };
  }
  if (!isTextView(item.family)) return undefined;
  const inner: ShadowNode[] = [];
  const runs = getTextRuns(item, inner);
  // A text of nothing but views is as high as they are (TextLayoutManager.kt leaves out the span for the line's height).
  if (inner.length > 0 && !runs.some(({ text }) => text.trim())) return undefined;
  return { runs, lineHeight, maxLines: Number(props.numberOfLines ?? 0) };
}
