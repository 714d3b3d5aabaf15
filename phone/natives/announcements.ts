import { isTextView, type Props, type ShadowNode, type ShadowNodeFamily } from './shadowTree';
import { getTextContent } from './textRuns';

/** What a screen reader has read out by itself, in order: live regions on Android, announcements on iPhones. */
export const announcements: string[] = [];

const lastRegionStates = new WeakMap<ShadowNodeFamily, { isOn: boolean; words: string }>();

/** Hears a live region that has come or changed. Android reads what changes in one, not what comes with it. */
export function announceLiveRegion(item: ShadowNode) {
  const { family, props } = item;
  const isOn = props.accessibilityLiveRegion !== 'none' && hasNativeView(props) && !isHiddenFromScreenReader(family);
  const words = getAccessibleText(item);
  const before = lastRegionStates.get(family);
  lastRegionStates.set(family, { isOn, words });
  if (before && isOn && words && !(before.isOn && before.words === words)) announcements.push(words);
}

/** Android drops a view that draws nothing and means nothing by itself (ViewShadowNode.cpp). */
const hasNativeView = ({ collapsable, accessible, nativeID, testID, backgroundColor }: Props) =>
  collapsable === false || !!accessible || !!nativeID || !!testID || backgroundColor !== undefined;

const isHiddenFromScreenReader = ({ node, parent }: ShadowNodeFamily): boolean =>
  node.props.importantForAccessibility === 'no-hide-descendants' || (!!parent && isHiddenFromScreenReader(parent));

const getAccessibleText = (item: ShadowNode): string =>
  (item.props.accessibilityLabel as string | undefined) ??
  (isTextView(item.family) ? getTextContent(item) : item.children.map(getAccessibleText).filter(Boolean).join(' '));
