import { getTextLayout, layOutSurface } from './layout';
import { getSurfaceLayers, getViewsInPaintOrder, isNotDisplayed, type PositionedView } from './viewPositions';
import {
  getViewProps,
  isTextField,
  isTextView,
  type Props,
  type ShadowNode,
  type ShadowNodeFamily,
} from './shadowTree';
import { applyFontScale, applyTextTransform, getFieldValue, getTextRuns, type TextRun } from './textRuns';

/** A view as it is painted. Its children are in paint order, from bottom to top. */
export type PaintedView = {
  name: ShadowNodeFamily['name'];
  left: number;
  top: number;
  width: number;
  height: number;
  props: Props;
  /** Text of a text view or text field, split into runs with a single style. */
  runs?: TextRun[];
  children: PaintedView[];
};

const isSvgElement = ({ name }: ShadowNodeFamily) => name.startsWith('RNSVG');

const paintSvgElement = (item: ShadowNode): PaintedView => ({
  name: item.family.name,
  left: 0,
  top: 0,
  width: 0,
  height: 0,
  props: getViewProps(item.family),
  children: item.children.map(paintSvgElement),
});

/** Returns the styled runs of a text view with line breaks, and with an ellipsis if the text is truncated. */
function getRunsWithLineBreaks(item: ShadowNode): TextRun[] {
  const { lines = [], isCut } = getTextLayout(item.family) ?? {};
  let next = 0;
  return getTextRuns(item).map((run) => {
    const characters = Array.from(applyTextTransform(run));
    const first = next;
    next += characters.length;
    const parts = lines.map(({ from, to }, index) => {
      const isInRun = (position: number) => position >= first && position < next;
      const text = characters.slice(Math.max(0, from - first), Math.max(0, to - first)).join('');
      const ellipsis = isCut && index === lines.length - 1 && isInRun(to) ? '…' : '';
      return (index > 0 && isInRun(from) ? '\n' : '') + text + ellipsis;
    });
    return { ...run, text: parts.join('') };
  });
}

function paintView({ item, left, top, createsStackingContext }: PositionedView): PaintedView[] {
  const { family } = item;
  const hasText = isTextView(family) || isTextField(family);
  const props = hasText ? applyFontScale(getViewProps(family)) : getViewProps(family);
  if (isNotDisplayed(family, props)) return [];
  const { width, height } = family.frame!;
  const children = isSvgElement(family)
    ? item.children.map(paintSvgElement)
    : createsStackingContext && !isTextView(family)
      ? getViewsInPaintOrder(item.children, family.offset).flatMap(paintView)
      : [];
  const runs = isTextView(family)
    ? getRunsWithLineBreaks(item)
    : isTextField(family)
      ? [{ text: getFieldValue(family), props }]
      : undefined;
  return [{ name: family.name, left, top, width, height, props, runs, children }];
}

export function getPaintedViews(surfaceId: number) {
  layOutSurface(surfaceId);
  return getSurfaceLayers(surfaceId).flatMap(paintView);
}
