import {
  Align,
  BoxSizing,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import { dispatchViewEvent } from './viewEvents';
import { enqueueTask, measureNativeWork } from './eventLoop';
import { noop } from './engineEnvironment';
import {
  getViewProps,
  isScrollView,
  isSwitch,
  isWindow,
  type Props,
  type ShadowNode,
  type ShadowNodeFamily,
  surfaces,
} from './shadowTree';
import { getMeasuredCharacters, getVisibleLines, measureText } from './textMeasurement';
import { getMeasurableText, type MeasurableText } from './textRuns';
import { safeAreaInsets, screen } from './screen';

type Yoga = Awaited<ReturnType<typeof loadYoga>>;
type YogaNode = ReturnType<Yoga['Node']['create']>;
type StyleSetter = (node: YogaNode, value: never) => unknown;

const alignValues = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  'flex-end': Align.FlexEnd,
  center: Align.Center,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};
const justifyValues = {
  'flex-start': Justify.FlexStart,
  'flex-end': Justify.FlexEnd,
  center: Justify.Center,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};
const directionValues = {
  row: FlexDirection.Row,
  column: FlexDirection.Column,
  'row-reverse': FlexDirection.RowReverse,
  'column-reverse': FlexDirection.ColumnReverse,
};
const wrapValues = { wrap: Wrap.Wrap, nowrap: Wrap.NoWrap, 'wrap-reverse': Wrap.WrapReverse };
const positionValues = {
  absolute: PositionType.Absolute,
  relative: PositionType.Relative,
  static: PositionType.Static,
};
const displayValues = { none: Display.None, flex: Display.Flex, contents: Display.Contents };
const overflowValues = { visible: Overflow.Visible, hidden: Overflow.Hidden, scroll: Overflow.Scroll };
const boxSizingValues = { 'border-box': BoxSizing.BorderBox, 'content-box': BoxSizing.ContentBox };

/** Yoga setters for React Native's layout styles. Styles that aren't listed don't affect the layout. */
const styleSetters: Record<string, StyleSetter> = {
  width: (node, value) => node.setWidth(value),
  height: (node, value) => node.setHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  flex: (node, value) => node.setFlex(value),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  flexDirection: (node, value) => node.setFlexDirection(directionValues[value]),
  flexWrap: (node, value) => node.setFlexWrap(wrapValues[value]),
  alignItems: (node, value) => node.setAlignItems(alignValues[value]),
  alignSelf: (node, value) => node.setAlignSelf(alignValues[value]),
  alignContent: (node, value) => node.setAlignContent(alignValues[value]),
  justifyContent: (node, value) => node.setJustifyContent(justifyValues[value]),
  position: (node, value) => node.setPositionType(positionValues[value]),
  display: (node, value) => node.setDisplay(displayValues[value]),
  overflow: (node, value) => node.setOverflow(overflowValues[value]),
  boxSizing: (node, value) => node.setBoxSizing(boxSizingValues[value]),
  aspectRatio: (node, value) => node.setAspectRatio(parseAspectRatio(value)),
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
};
const parseAspectRatio = (value: number | string) => {
  const [width = 0, height = 1] = String(value).split('/').map(Number);
  return width / height;
};

const yogaEdges = {
  '': Edge.All,
  Top: Edge.Top,
  Left: Edge.Left,
  Right: Edge.Right,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Inline: Edge.Horizontal,
  Block: Edge.Vertical,
  InlineStart: Edge.Start,
  InlineEnd: Edge.End,
  BlockStart: Edge.Top,
  BlockEnd: Edge.Bottom,
};
for (const [name, edge] of Object.entries(yogaEdges)) {
  styleSetters[`margin${name}`] = (node, value) => node.setMargin(edge, value);
  styleSetters[`padding${name}`] = (node, value) => node.setPadding(edge, value);
  styleSetters[`border${name}Width`] = (node, value) => node.setBorder(edge, value);
  styleSetters[`inset${name}`] = (node, value) => node.setPosition(edge, value);
}
for (const side of ['Top', 'Left', 'Right', 'Bottom', 'Start', 'End'] as const)
  styleSetters[side.toLowerCase()] = (node, value) => node.setPosition(yogaEdges[side], value);

const absoluteTopLeft = { position: 'absolute', left: 0, top: 0 };

/** Returns a view's layout style, including sizes and insets that the native side sets. */
function getLayoutStyle(family: ShadowNodeFamily): Props {
  const props = getViewProps(family);
  const { name } = family;
  if (isWindow(family)) return { ...props, ...absoluteTopLeft, width: screen.width, height: screen.height };
  if (name === 'RNSScreenStackHeaderConfig') return { ...props, ...absoluteTopLeft };
  if (name === 'RCTSafeAreaView') return { ...props, ...addSafeAreaInsets({}) };
  if (name === 'RNCSafeAreaView') return { ...props, ...addSafeAreaInsets(props) };
  if (isSwitch(family)) return { width: 51, height: 31, ...props };
  if (/ProgressBar|ActivityIndicator/.test(name)) return { width: 20, height: 20, ...props };
  return props;
}

/** Adds the safe area insets to a view's padding or margin, as RNCSafeAreaViewShadowNode.cpp does. */
function addSafeAreaInsets(props: Props) {
  const modes = (props.edges ?? {}) as Record<string, string>;
  const kind = props.mode === 'margin' ? 'margin' : 'padding';
  const addInset = (side: keyof typeof safeAreaInsets, axis: 'Vertical' | 'Horizontal') => {
    const name = kind + side[0]!.toUpperCase() + side.slice(1);
    const ownSpace = Number(props[name] ?? props[kind + axis] ?? props[kind] ?? 0);
    const inset = safeAreaInsets[side];
    const mode = modes[side];
    return { [name]: mode === 'off' ? ownSpace : mode === 'maximum' ? Math.max(inset, ownSpace) : inset + ownSpace };
  };
  return {
    ...addInset('top', 'Vertical'),
    ...addInset('bottom', 'Vertical'),
    ...addInset('left', 'Horizontal'),
    ...addInset('right', 'Horizontal'),
  };
}

/** Yoga node of a view. `lastNode` and `text` are the shadow node and the text from the last update. */
type LaidOutView = { node: YogaNode; lastNode?: ShadowNode; text?: MeasurableText; children: ShadowNodeFamily[] };
const laidOutViews = new Map<ShadowNodeFamily, LaidOutView>();

let yoga: Yoga;
let createYogaNode: () => YogaNode;
let scratchNode: YogaNode;

export async function loadLayoutEngine() {
  yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setPointScaleFactor(screen.scale);
  config.setErrata(Errata.All);
  createYogaNode = () => yoga.Node.create(config);
  scratchNode = createYogaNode();
}

/** Views whose layout has to be updated without a React commit, such as animated views and edited text fields. */
const viewsWithStaleLayout = new Set<ShadowNodeFamily>();
export function invalidateLayout(family: ShadowNodeFamily) {
  for (let item: ShadowNodeFamily | undefined = family; item; item = item.parent) viewsWithStaleLayout.add(item);
}

let onViewRemoved: (family: ShadowNodeFamily) => void = noop;
export const setViewRemovedListener = (listener: typeof onViewRemoved) => void (onViewRemoved = listener);

function removeFromLayout(family: ShadowNodeFamily) {
  const view = laidOutViews.get(family);
  if (!view) return;
  onViewRemoved(family);
  laidOutViews.delete(family);
  view.children.forEach(removeFromLayout);
  view.node.free();
}

/** Updates the Yoga nodes of a view and its descendants if they have changed. */
function updateYogaNode(item: ShadowNode): YogaNode {
  const { family } = item;
  let view = laidOutViews.get(family);
  if (!view) laidOutViews.set(family, (view = { node: createYogaNode(), children: [] }));
  if (view.lastNode === item && !viewsWithStaleLayout.has(family)) return view.node;

  scratchNode.reset();
  const style = getLayoutStyle(family);
  for (const name in style) styleSetters[name]?.(scratchNode, style[name] as never);
  view.node.copyStyle(scratchNode);

  const text = getMeasurableText(item);
  if (text) {
    if (!view.text) view.node.setMeasureFunc(createMeasureFunction(view));
    view.text = text;
    view.node.markDirty();
  } else if (view.text) {
    view.text = undefined;
    view.node.unsetMeasureFunc();
  }

  const children = text ? [] : getLayoutChildren(item);
  const isSame =
    children.length === view.children.length && children.every(({ family: child }, at) => child === view.children[at]);
  if (!isSame) {
    for (const child of view.children) {
      const old = laidOutViews.get(child);
      if (old) view.node.removeChild(old.node);
    }
    const kept = new Set(children.map(({ family: child }) => child));
    view.children.filter((child) => !kept.has(child)).forEach(removeFromLayout);
  }
  children.forEach((child, at) => {
    const node = updateYogaNode(child);
    if (!isSame) view.node.insertChild(node, at);
  });
  view.children = children.map(({ family: child }) => child);
  view.lastNode = item;
  return view.node;
}

/** Returns the children that take part in the layout. In a text view, these are only the inline views. */
const getLayoutChildren = (item: ShadowNode) =>
  item.children.flatMap((child): ShadowNode[] =>
    child.family.name === 'RCTRawText'
      ? []
      : child.family.name === 'RCTVirtualText'
        ? getLayoutChildren(child)
        : [child],
  );

const createMeasureFunction =
  (view: LaidOutView) => (width: number, mode: MeasureMode, height: number, heightMode: MeasureMode) => {
    const size = measureText(view.text!, width, mode);
    if (heightMode === MeasureMode.Exactly) return { width: size.width, height };
    return heightMode === MeasureMode.AtMost ? { width: size.width, height: Math.min(height, size.height) } : size;
  };

/** Returns how text is broken into lines within its frame. */
export function getTextLayout(family: ShadowNodeFamily) {
  const { node, text } = laidOutViews.get(family) ?? {};
  if (!node || !text) return undefined;
  const getEdgeWidth = (edge: Edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge);
  const availableWidth = node.getComputedWidth() - getEdgeWidth(Edge.Left) - getEdgeWidth(Edge.Right);
  const { height } = measureText(text, availableWidth, MeasureMode.AtMost);
  return {
    ...getVisibleLines(text, availableWidth),
    characters: getMeasuredCharacters(text).characters,
    /** Height that the lines need, including padding and border. */
    height: height + getEdgeWidth(Edge.Top) + getEdgeWidth(Edge.Bottom),
  };
}

const layoutRoots = new Map<number, LaidOutView>();

/** Updates the layout of a surface if it has changed, and dispatches layout events. */
export function layOutSurface(surfaceId: number) {
  const surface = surfaces.get(surfaceId);
  if (!surface?.isDirty) return;
  surface.isDirty = false;
  for (const family of measureNativeWork(() => updateFrames(surfaceId, surface.children))) {
    if (isScrollView(family)) clampScrollOffset(family);
    if (family.parent && isScrollView(family.parent)) clampScrollOffset(family.parent);
    const { left: x, top: y, width, height } = family.frame!;
    if (getViewProps(family).onLayout)
      enqueueTask(() => dispatchViewEvent(family, 'topLayout', { layout: { x, y, width, height } }));
    if (family.name === 'RNCSafeAreaProvider')
      enqueueTask(() =>
        dispatchViewEvent(family, 'topInsetsChange', { insets: safeAreaInsets, frame: { x, y, width, height } }),
      );
  }
}

/** Returns how far a scroll view can be scrolled in each direction, and the size of its content. */
export function getScrollRange({ frame, node }: ShadowNodeFamily) {
  // On iPhones, the refresh control is the first child, before the content.
  const content = node.children.at(-1)?.family.frame;
  const width = content?.width ?? 0;
  const height = content?.height ?? 0;
  return {
    content: { width, height },
    x: Math.max(0, width - (frame?.width ?? 0)),
    y: Math.max(0, height - (frame?.height ?? 0)),
  };
}

function clampScrollOffset(family: ShadowNodeFamily) {
  if (!family.offset) return;
  const reach = getScrollRange(family);
  family.offset = { x: Math.min(family.offset.x, reach.x), y: Math.min(family.offset.y, reach.y) };
}

/** Recalculates the layout and returns the views whose frame has changed. */
function updateFrames(surfaceId: number, items: ShadowNode[]) {
  let root = layoutRoots.get(surfaceId);
  if (!root) layoutRoots.set(surfaceId, (root = { node: createYogaNode(), children: [] }));
  root.node.setWidth(screen.width);
  root.node.setHeight(screen.height);
  for (const child of root.children) {
    const old = laidOutViews.get(child);
    if (old) root.node.removeChild(old.node);
  }
  const children = items.map(({ family }) => family);
  root.children.filter((child) => !children.includes(child)).forEach(removeFromLayout);
  items.forEach((child, at) => root.node.insertChild(updateYogaNode(child), at));
  root.children = children;
  viewsWithStaleLayout.clear();
  root.node.calculateLayout(screen.width, screen.height, Direction.LTR);

  const changed: ShadowNodeFamily[] = [];
  const updateFrame = (family: ShadowNodeFamily) => {
    const { node, children: inner } = laidOutViews.get(family)!;
    if (!node.hasNewLayout()) return;
    node.markLayoutSeen();
    const { left, top, width, height } = node.getComputedLayout();
    const old = family.frame;
    if (!old || old.left !== left || old.top !== top || old.width !== width || old.height !== height) {
      family.frame = { left, top, width, height };
      changed.push(family);
    }
    inner.forEach(updateFrame);
  };
  children.forEach(updateFrame);
  return changed;
}
