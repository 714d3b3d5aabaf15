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
import { dispatch } from './events';
import { enqueue, natively } from './loop';
import { nothing } from './machine';
import {
  type Family,
  isScroll,
  isSwitch,
  isWindow,
  type Props,
  propsOf,
  type ShadowNode,
  surfaces,
} from './shadowTree';
import { lettersOf, measureText, shownLines } from './lines';
import { type Measured, measuredText } from './texts';
import { insets, screen } from './screen';

type Yoga = Awaited<ReturnType<typeof loadYoga>>;
type YogaNode = ReturnType<Yoga['Node']['create']>;
type Setter = (node: YogaNode, value: never) => unknown;

const align = {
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
const justify = {
  'flex-start': Justify.FlexStart,
  'flex-end': Justify.FlexEnd,
  center: Justify.Center,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};
const direction = {
  row: FlexDirection.Row,
  column: FlexDirection.Column,
  'row-reverse': FlexDirection.RowReverse,
  'column-reverse': FlexDirection.ColumnReverse,
};
const wrap = { wrap: Wrap.Wrap, nowrap: Wrap.NoWrap, 'wrap-reverse': Wrap.WrapReverse };
const position = { absolute: PositionType.Absolute, relative: PositionType.Relative, static: PositionType.Static };
const display = { none: Display.None, flex: Display.Flex, contents: Display.Contents };
const overflow = { visible: Overflow.Visible, hidden: Overflow.Hidden, scroll: Overflow.Scroll };
const boxSizing = { 'border-box': BoxSizing.BorderBox, 'content-box': BoxSizing.ContentBox };

/** How each style of React Native reaches Yoga. A style that isn't here has no say in the layout. */
const setters: Record<string, Setter> = {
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
  flexDirection: (node, value) => node.setFlexDirection(direction[value]),
  flexWrap: (node, value) => node.setFlexWrap(wrap[value]),
  alignItems: (node, value) => node.setAlignItems(align[value]),
  alignSelf: (node, value) => node.setAlignSelf(align[value]),
  alignContent: (node, value) => node.setAlignContent(align[value]),
  justifyContent: (node, value) => node.setJustifyContent(justify[value]),
  position: (node, value) => node.setPositionType(position[value]),
  display: (node, value) => node.setDisplay(display[value]),
  overflow: (node, value) => node.setOverflow(overflow[value]),
  boxSizing: (node, value) => node.setBoxSizing(boxSizing[value]),
  aspectRatio: (node, value) => node.setAspectRatio(ratioOf(value)),
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
};
const ratioOf = (value: number | string) => {
  const [width = 0, height = 1] = String(value).split('/').map(Number);
  return width / height;
};

const edges = {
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
for (const [name, edge] of Object.entries(edges)) {
  setters[`margin${name}`] = (node, value) => node.setMargin(edge, value);
  setters[`padding${name}`] = (node, value) => node.setPadding(edge, value);
  setters[`border${name}Width`] = (node, value) => node.setBorder(edge, value);
  setters[`inset${name}`] = (node, value) => node.setPosition(edge, value);
}
for (const side of ['Top', 'Left', 'Right', 'Bottom', 'Start', 'End'] as const)
  setters[side.toLowerCase()] = (node, value) => node.setPosition(edges[side], value);

const whole = { position: 'absolute', left: 0, top: 0 };

/** The style of a view whose size the native side decides. */
function styleOf(family: Family): Props {
  const props = propsOf(family);
  const { name } = family;
  if (isWindow(family)) return { ...props, ...whole, width: screen.width, height: screen.height };
  if (name === 'RNSScreenStackHeaderConfig') return { ...props, ...whole };
  if (name === 'RCTSafeAreaView') return { ...props, ...withinSafeArea({}) };
  if (name === 'RNCSafeAreaView') return { ...props, ...withinSafeArea(props) };
  if (isSwitch(family)) return { width: 51, height: 31, ...props };
  if (/ProgressBar|ActivityIndicator/.test(name)) return { width: 20, height: 20, ...props };
  return props;
}

/** RNCSafeAreaViewShadowNode.cpp */
function withinSafeArea(props: Props) {
  const modes = (props.edges ?? {}) as Record<string, string>;
  const kind = props.mode === 'margin' ? 'margin' : 'padding';
  const room = (side: keyof typeof insets, axis: 'Vertical' | 'Horizontal') => {
    const name = kind + side[0]!.toUpperCase() + side.slice(1);
    const own = Number(props[name] ?? props[kind + axis] ?? props[kind] ?? 0);
    const inset = insets[side];
    const mode = modes[side];
    return { [name]: mode === 'off' ? own : mode === 'maximum' ? Math.max(inset, own) : inset + own };
  };
  return {
    ...room('top', 'Vertical'),
    ...room('bottom', 'Vertical'),
    ...room('left', 'Horizontal'),
    ...room('right', 'Horizontal'),
  };
}

/** The Yoga node of a view, and what it was last told. */
type Laid = { node: YogaNode; as?: ShadowNode; text?: Measured; children: Family[] };
const laid = new Map<Family, Laid>();

let yoga: Yoga;
let createNode: () => YogaNode;
let scratch: YogaNode;

export async function startLayout() {
  yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setPointScaleFactor(screen.scale);
  config.setErrata(Errata.All);
  createNode = () => yoga.Node.create(config);
  scratch = createNode();
}

/** Views that changed without a commit of React: animated ones, and fields that were typed into. */
const stale = new Set<Family>();
export function markStale(family: Family) {
  for (let item: Family | undefined = family; item; item = item.parent) stale.add(item);
}

let onGone: (family: Family) => void = nothing;
export const whenGone = (listener: typeof onGone) => void (onGone = listener);

function drop(family: Family) {
  const known = laid.get(family);
  if (!known) return;
  onGone(family);
  laid.delete(family);
  known.children.forEach(drop);
  known.node.free();
}

/** Tells Yoga what has changed in a view and below it. */
function tell(item: ShadowNode): YogaNode {
  const { family } = item;
  let known = laid.get(family);
  if (!known) laid.set(family, (known = { node: createNode(), children: [] }));
  if (known.as === item && !stale.has(family)) return known.node;

  scratch.reset();
  const style = styleOf(family);
  for (const name in style) setters[name]?.(scratch, style[name] as never);
  known.node.copyStyle(scratch);

  const text = measuredText(item);
  if (text) {
    if (!known.text) known.node.setMeasureFunc(measureOf(known));
    known.text = text;
    known.node.markDirty();
  } else if (known.text) {
    known.text = undefined;
    known.node.unsetMeasureFunc();
  }

  const children = text ? [] : childrenOf(item);
  const isSame =
    children.length === known.children.length &&
    children.every(({ family: child }, at) => child === known.children[at]);
  if (!isSame) {
    for (const child of known.children) {
      const old = laid.get(child);
      if (old) known.node.removeChild(old.node);
    }
    const kept = new Set(children.map(({ family: child }) => child));
    known.children.filter((child) => !kept.has(child)).forEach(drop);
  }
  children.forEach((child, at) => {
    const node = tell(child);
    if (!isSame) known.node.insertChild(node, at);
  });
  known.children = children.map(({ family: child }) => child);
  known.as = item;
  return known.node;
}

/** Of a text, only the views among its words. */
const childrenOf = (item: ShadowNode) =>
  item.children.flatMap((child): ShadowNode[] =>
    child.family.name === 'RCTRawText' ? [] : child.family.name === 'RCTVirtualText' ? childrenOf(child) : [child],
  );

const measureOf = (known: Laid) => (width: number, mode: MeasureMode, height: number, heightMode: MeasureMode) => {
  const size = measureText(known.text!, width, mode);
  if (heightMode === MeasureMode.Exactly) return { width: size.width, height };
  return heightMode === MeasureMode.AtMost ? { width: size.width, height: Math.min(height, size.height) } : size;
};

/** How the words of a text lie in its frame. */
export function typeset(family: Family) {
  const { node, text } = laid.get(family) ?? {};
  if (!node || !text) return undefined;
  const edgeOf = (edge: Edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge);
  const room = node.getComputedWidth() - edgeOf(Edge.Left) - edgeOf(Edge.Right);
  const { height } = measureText(text, room, MeasureMode.AtMost);
  return {
    ...shownLines(text, room),
    signs: lettersOf(text).signs,
    /** What its lines need. */
    height: height + edgeOf(Edge.Top) + edgeOf(Edge.Bottom),
  };
}

const roots = new Map<number, Laid>();

/** Lays out a surface, if anything in it has changed, and tells the views that asked to know. */
export function layOut(surfaceId: number) {
  const surface = surfaces.get(surfaceId);
  if (!surface?.isDirty) return;
  surface.isDirty = false;
  for (const family of natively(() => newFrames(surfaceId, surface.children))) {
    if (isScroll(family)) keepInReach(family);
    if (family.parent && isScroll(family.parent)) keepInReach(family.parent);
    const { left: x, top: y, width, height } = family.frame!;
    if (propsOf(family).onLayout) enqueue(() => dispatch(family, 'topLayout', { layout: { x, y, width, height } }));
    if (family.name === 'RNCSafeAreaProvider')
      enqueue(() => dispatch(family, 'topInsetsChange', { insets, frame: { x, y, width, height } }));
  }
}

/** How far a scroll view can be moved, and the size of what is in it. */
export function reachOf({ frame, node }: Family) {
  // On iPhones the control that refreshes stands before it.
  const content = node.children.at(-1)?.family.frame;
  const width = content?.width ?? 0;
  const height = content?.height ?? 0;
  return {
    content: { width, height },
    x: Math.max(0, width - (frame?.width ?? 0)),
    y: Math.max(0, height - (frame?.height ?? 0)),
  };
}

function keepInReach(family: Family) {
  if (!family.offset) return;
  const reach = reachOf(family);
  family.offset = { x: Math.min(family.offset.x, reach.x), y: Math.min(family.offset.y, reach.y) };
}

/** The views that have got another frame. */
function newFrames(surfaceId: number, items: ShadowNode[]) {
  let root = roots.get(surfaceId);
  if (!root) roots.set(surfaceId, (root = { node: createNode(), children: [] }));
  root.node.setWidth(screen.width);
  root.node.setHeight(screen.height);
  for (const child of root.children) {
    const old = laid.get(child);
    if (old) root.node.removeChild(old.node);
  }
  const children = items.map(({ family }) => family);
  root.children.filter((child) => !children.includes(child)).forEach(drop);
  items.forEach((child, at) => root.node.insertChild(tell(child), at));
  root.children = children;
  stale.clear();
  root.node.calculateLayout(screen.width, screen.height, Direction.LTR);

  const changed: Family[] = [];
  const read = (family: Family) => {
    const { node, children: inner } = laid.get(family)!;
    if (!node.hasNewLayout()) return;
    node.markLayoutSeen();
    const { left, top, width, height } = node.getComputedLayout();
    const old = family.frame;
    if (!old || old.left !== left || old.top !== top || old.width !== width || old.height !== height) {
      family.frame = { left, top, width, height };
      changed.push(family);
    }
    inner.forEach(read);
  };
  children.forEach(read);
  return changed;
}
