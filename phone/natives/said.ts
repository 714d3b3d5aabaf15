import { type Family, isText, type Props, type ShadowNode } from './shadowTree';
import { wordsOf } from './texts';

/** What a screen reader has read out by itself, in order: live regions on Android, announcements on iPhones. */
export const said: string[] = [];

const told = new WeakMap<Family, { isOn: boolean; words: string }>();

/** Hears a live region that has come or changed. Android reads what changes in one, not what comes with it. */
export function hearRegion(item: ShadowNode) {
  const { family, props } = item;
  const isOn = props.accessibilityLiveRegion !== 'none' && isKept(props) && !isSilent(family);
  const words = wordsWithin(item);
  const before = told.get(family);
  told.set(family, { isOn, words });
  if (before && isOn && words && !(before.isOn && before.words === words)) said.push(words);
}

/** Android drops a view that draws nothing and means nothing by itself (ViewShadowNode.cpp). */
const isKept = ({ collapsable, accessible, nativeID, testID, backgroundColor }: Props) =>
  collapsable === false || !!accessible || !!nativeID || !!testID || backgroundColor !== undefined;

const isSilent = ({ node, parent }: Family): boolean =>
  node.props.importantForAccessibility === 'no-hide-descendants' || (!!parent && isSilent(parent));

const wordsWithin = (item: ShadowNode): string =>
  (item.props.accessibilityLabel as string | undefined) ??
  (isText(item.family) ? wordsOf(item) : item.children.map(wordsWithin).filter(Boolean).join(' '));
