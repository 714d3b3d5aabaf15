import { noop } from './engineEnvironment';

export type Props = Record<string, unknown>;
export type ViewFrame = { left: number; top: number; width: number; height: number };
export type Point = { x: number; y: number };

/** Data shared by all clones of a shadow node. */
export type ShadowNodeFamily = {
  tag: number;
  name: string;
  surfaceId: number;
  /** React's instance handle for the view. It is passed to React's event handler with each event. */
  handle: unknown;
  /** The node from the last commit. */
  node: ShadowNode;
  parent?: ShadowNodeFamily;
  frame?: ViewFrame;
  /** Props set by animations and `setNativeProps`. They override React's props. */
  overriddenProps?: Props;
  /** Scroll position of a scroll view. */
  offset?: Point;
  /** Current text of a text field. Undefined until the text is changed for the first time. */
  typedText?: string;
  /** Number of key presses in the text field so far. */
  eventCount?: number;
};

export type ShadowNode = { readonly family: ShadowNodeFamily; readonly props: Props; readonly children: ShadowNode[] };

/** The properties aren't enumerable, as in a native object, so spreading a node copies nothing. */
const createShadowNode = (family: ShadowNodeFamily, props: Props, children: ShadowNode[]): ShadowNode =>
  Object.defineProperties({} as ShadowNode, {
    family: { value: family },
    props: { value: props },
    children: { value: children },
  });

type Surface = { children: ShadowNode[]; isDirty: boolean };
export const surfaces = new Map<number, Surface>();

/** Merges new props into the old ones. `null` and `undefined` remove a prop. */
export function mergeProps(old: Props, changes: Props) {
  const props = { ...old };
  for (const key in changes) {
    if (changes[key] === null || changes[key] === undefined) delete props[key];
    else props[key] = changes[key];
  }
  return props;
}

/** Returns a string prop, or an empty string if it isn't set. */
export const getStringProp = (props: Props, name: string) => (props[name] ?? '') as string;

export const getViewProps = ({ node, overriddenProps }: ShadowNodeFamily) =>
  overriddenProps ? { ...node.props, ...overriddenProps } : node.props;

export const isScrollView = ({ name }: ShadowNodeFamily) =>
  name === 'RCTScrollView' || name === 'AndroidHorizontalScrollView';
export const isTextView = ({ name }: ShadowNodeFamily) => name === 'RCTText' || name === 'RCTParagraph';
export const isTextField = ({ name }: ShadowNodeFamily) => /TextInput/.test(name);
export const isSwitch = ({ name }: ShadowNodeFamily) => name === 'AndroidSwitch' || name === 'Switch';
/** Whether a view, such as a modal, opens in a separate window above all others. */
export const isWindow = ({ name }: ShadowNodeFamily) =>
  name === 'RCTModalHostView' || name === 'RNSFullWindowOverlay' || name === 'RNSModalScreen';

/** Overrides some of a view's props, as an animation does. */
export function overrideProps(family: ShadowNodeFamily, props: Props) {
  family.overriddenProps = mergeProps(family.overriddenProps ?? {}, props);
  markSurfaceDirty(family.surfaceId);
}

let onChange: (surfaceId: number) => void = noop;
export const setSurfaceChangeListener = (listener: typeof onChange) => void (onChange = listener);

let onLiveRegionChange: (item: ShadowNode) => void = noop;
/** Sets the callback for live regions that have been added or changed. */
export const setLiveRegionListener = (listener: typeof onLiveRegionChange) => void (onLiveRegionChange = listener);

export function markSurfaceDirty(surfaceId: number) {
  const surface = surfaces.get(surfaceId);
  if (!surface || surface.isDirty) return;
  surface.isDirty = true;
  onChange(surfaceId);
}

function link(items: ShadowNode[], parent: ShadowNodeFamily | undefined) {
  for (const item of items) {
    const { family } = item;
    // A node that React has reused hasn't changed, and neither have its descendants.
    if (family.node === item && family.parent === parent && family.frame) continue;
    family.node = item;
    family.parent = parent;
    link(item.children, family);
    if (item.props.accessibilityLiveRegion) onLiveRegionChange(item);
  }
}

/** Functions that React calls to build the tree (UIManagerBinding.cpp). */
export const treeFunctions = {
  createNode(tag: number, name: string, surfaceId: number, props: Props, handle: unknown) {
    const family = { tag, name, surfaceId, handle } as ShadowNodeFamily;
    family.node = createShadowNode(family, mergeProps({}, props), []);
    return family.node;
  },
  cloneNode: ({ family, props, children }: ShadowNode) => createShadowNode(family, props, children),
  cloneNodeWithNewChildren: ({ family, props }: ShadowNode, children: ShadowNode[] = []) =>
    createShadowNode(family, props, [...children]),
  cloneNodeWithNewProps: ({ family, props, children }: ShadowNode, changes: Props) =>
    createShadowNode(family, mergeProps(props, changes), children),
  cloneNodeWithNewChildrenAndProps(old: ShadowNode, ...[first, second]: [ShadowNode[], Props] | [Props]) {
    const [children, changes] = second ? [[...(first as ShadowNode[])], second] : [[], first as Props];
    return createShadowNode(old.family, mergeProps(old.props, changes), children);
  },
  appendChild: (parent: ShadowNode, child: ShadowNode) => void parent.children.push(child),
  createChildSet: (): ShadowNode[] => [],
  appendChildToSet: (set: ShadowNode[], child: ShadowNode) => void set.push(child),
  completeRoot(surfaceId: number, set: ShadowNode[]) {
    const surface = surfaces.get(surfaceId);
    if (!surface) return;
    surface.children = [...set];
    link(surface.children, undefined);
    markSurfaceDirty(surfaceId);
  },
};
