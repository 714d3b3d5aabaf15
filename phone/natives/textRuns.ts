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

/** Text with a single style. */
export type TextRun = { text: string; props: Props };

export const defaultFontSize = 14;

/** Returns the text as it is displayed. Uppercase text is wider, so this affects the layout. */
export const applyTextTransform = ({ text, props }: TextRun) =>
  props.textTransform === 'uppercase' ? text.toUpperCase() : text;

/** Applies the user's font scale to text props (TextAttributeProps.kt, RCTAttributedTextUtils.mm). */
export function applyFontScale(props: Props): Props {
  if (screen.fontScale === 1 || props.allowFontScaling === false) return props;
  const maxMultiplier = Number(props.maxFontSizeMultiplier ?? 0);
  const multiplier = maxMultiplier >= 1 ? Math.min(screen.fontScale, maxMultiplier) : screen.fontScale;
  const scaledProps: Props = { fontSize: defaultFontSize, ...props };
  for (const name of isAndroid ? ['fontSize', 'lineHeight', 'letterSpacing'] : ['fontSize', 'lineHeight'])
    if (scaledProps[name] !== undefined) scaledProps[name] = Number(scaledProps[name]) * multiplier;
  return scaledProps;
}

/** Returns the styled runs of a text view. Adds its inline views to `inlineViews`. */
export function getTextRuns(
  item: ShadowNode,
  inlineViews: ShadowNode[] = [],
  style = getViewProps(item.family),
): TextRun[] {
  return item.children.flatMap((child) => {
    const { name } = child.family;
    if (name === 'RCTRawText') return [{ text: getStringProp(child.props, 'text'), props: applyFontScale(style) }];
    if (name === 'RCTVirtualText') return getTextRuns(child, inlineViews, { ...style, ...child.props });
    inlineViews.push(child);
    return [];
  });
}

export const getTextContent = (item: ShadowNode) =>
  getTextRuns(item)
    .map(({ text }) => text)
    .join('');

/** Returns the current text of a field, without its placeholder. */
export const getFieldValue = (family: ShadowNodeFamily) =>
  family.typedText ?? getStringProp(getViewProps(family), 'text');

export type MeasurableText = {
  runs: TextRun[];
  lineHeight?: number;
  maxLines: number;
  measuredCharacters?: MeasuredCharacters;
};

/** Returns the text that determines a view's size, or undefined if the size depends on the view's children. */
export function getMeasurableText(item: ShadowNode): MeasurableText | undefined {
  const props = applyFontScale(getViewProps(item.family));
  const lineHeight = props.lineHeight as number | undefined;
  if (isTextField(item.family)) {
    const text = getFieldValue(item.family) || getStringProp(props, 'placeholder');
    return { runs: [{ text, props }], lineHeight, maxLines: props.multiline ? 0 : 1 };
  }
  if (!isTextView(item.family)) return undefined;
  const inlineViews: ShadowNode[] = [];
  const runs = getTextRuns(item, inlineViews);
  // A text view that contains only inline views is as high as they are, because TextLayoutManager.kt doesn't apply the
  // line height in this case.
  if (inlineViews.length > 0 && !runs.some(({ text }) => text.trim())) return undefined;
  return { runs, lineHeight, maxLines: Number(props.numberOfLines ?? 0) };
}
