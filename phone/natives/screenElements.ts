/*
 * Describes what a user or a screen reader finds on a surface, as a tree of elements in screen
 * coordinates. `getScreenElements` lays out the surface and finds the topmost dialog, and
 * `buildScreenElements` then walks down with a context that carries position, clipping, opacity
 * and hidden state. Elements that are clipped or covered stay in the tree and are marked as such,
 * while views that aren't displayed are left out with all their content.
 */
import { layOutSurface } from './layout';
import { type Box, clipsContent, getTransformOffset, isNotDisplayed, isScreen } from './viewPositions';
import { screen } from './screen';
import {
  getViewProps,
  isSwitch,
  isTextField,
  isTextView,
  isWindow,
  type Point,
  type Props,
  type ShadowNode,
  type ShadowNodeFamily,
  surfaces,
} from './shadowTree';
import { getFieldValue, getTextContent } from './textRuns';

/** A view as it appears to users and screen readers. */
export type ScreenElement = {
  family: ShadowNodeFamily;
  parent?: ScreenElement;
  children: ScreenElement[];
  role?: string;
  label?: string;
  id?: string;
  /** Content of a text view or text field. */
  text?: string;
  placeholder?: string;
  state: { disabled?: boolean; checked?: boolean | 'mixed'; selected?: boolean; expanded?: boolean };
  box: Box;
  /**
   * The part of `box` that is on the screen and neither clipped nor behind the keyboard, or undefined if there is none.
   */
  visible?: Box;
  /** The ancestor that clips the element completely. Undefined if part of the element is visible. */
  clippedBy?: ShadowNodeFamily;
  /** Whether the view is behind another screen or a dialog. */
  isCovered: boolean;
  isHiddenFromScreenReader: boolean;
  opacity: number;
};

const ariaRoles: Record<string, string> = {
  header: 'heading',
  adjustable: 'slider',
  image: 'img',
  imagebutton: 'button',
};

function getRole(family: ShadowNodeFamily, props: Props) {
  const role = (props.role ?? props.accessibilityRole) as string | undefined;
  // The role `none` falls through to the role that the kind of view implies, so a text field with
  // it is still a `textbox`. Roles without an entry in `ariaRoles` are kept as they are.
  if (role && role !== 'none') return ariaRoles[role] ?? role;
  if (isTextField(family)) return 'textbox';
  return isSwitch(family) ? 'switch' : undefined;
}

/**
 * Boxes that merely touch don't intersect. With one box from 0 to 100 and another starting at 80,
 * the shared width is 20. If the other starts at 100, the width is 0 and the result is undefined.
 */
const getIntersection = (one: Box, other: Box): Box | undefined => {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  const width = Math.min(one.x + one.width, other.x + other.width) - x;
  const height = Math.min(one.y + one.height, other.y + other.height) - y;
  return width > 0 && height > 0 ? { x, y, width, height } : undefined;
};

type ElementContext = Pick<
  ScreenElement,
  'parent' | 'isCovered' | 'isHiddenFromScreenReader' | 'opacity' | 'clippedBy'
> & {
  /**
   * Where the parent's content begins on the screen, with its scroll offset already subtracted.
   */
  corner: Point;
  /**
   * What the ancestors leave visible. Undefined once one of them is clipped completely, and then
   * nothing inside can be visible except a window.
   */
  area?: Box;
  /** The topmost dialog, which covers everything else. */
  dialog?: ShadowNodeFamily;
};

function buildScreenElements(item: ShadowNode, context: ElementContext): ScreenElement[] {
  const { family } = item;
  const props = getViewProps(family);
  if (!family.frame || isNotDisplayed(family, props)) return [];
  const { left, top, width, height } = family.frame;
  const shift = getTransformOffset(family);
  // A window is positioned relative to the screen, not to its parent.
  const { x, y } = isWindow(family) ? screen.box : context.corner;
  const box = { x: x + left + shift.x, y: y + top + shift.y, width, height };
  // A window isn't clipped by its ancestors, so it starts again with the whole area above the
  // keyboard.
  const area = isWindow(family) ? screen.box : context.area;
  const visible = area && getIntersection(area, box);
  const state = (props.accessibilityState ?? {}) as ScreenElement['state'];
  // The dialog itself is the one place where `isCovered` returns to false, and its content
  // inherits that. For a switch, the actual value overrides `checked` from the accessibility
  // state.
  const element: ScreenElement = {
    family,
    parent: context.parent,
    children: [],
    role: getRole(family, props),
    label: props.accessibilityLabel as string | undefined,
    id: props.testID as string | undefined,
    text: isTextView(family) ? getTextContent(item) : isTextField(family) ? getFieldValue(family) : undefined,
    placeholder: props.placeholder as string | undefined,
    state: isSwitch(family) ? { ...state, checked: !!(props.on ?? props.value) } : state,
    box,
    visible,
    clippedBy: visible ? undefined : context.clippedBy,
    isCovered: context.isCovered && family !== context.dialog,
    isHiddenFromScreenReader: context.isHiddenFromScreenReader || isHidden(props),
    opacity: context.opacity * Number(props.opacity ?? 1),
  };
  const clips = clipsContent(family, props);
  // Scrolling moves the content the other way: with the box at y 50 and an offset of 300, the
  // corner is at -250, so a child at 320 appears at 70. The view is named as `clippedBy` if it is
  // partly visible or has no area. If it is hidden itself, the ancestor that hid it remains the
  // cause.
  const childContext = {
    parent: element,
    corner: { x: box.x - (family.offset?.x ?? 0), y: box.y - (family.offset?.y ?? 0) },
    area: clips ? visible : area,
    clippedBy: clips && (visible || hasNoArea(box)) ? family : context.clippedBy,
    isHiddenFromScreenReader: element.isHiddenFromScreenReader,
    opacity: element.opacity,
    dialog: context.dialog,
  };
  // In a screen stack, every child other than the last screen counts as covered.
  const lastScreen = item.children.findLast((child) => isScreen(child.family));
  const children = isTextView(family) ? item.children.filter((child) => child.family.frame) : item.children;
  element.children = children.flatMap((child) =>
    buildScreenElements(child, {
      ...childContext,
      isCovered: element.isCovered || (isScreenStack(family) && child !== lastScreen),
    }),
  );
  return [element];
}

const hasNoArea = ({ width, height }: Box) => width === 0 || height === 0;
const isScreenStack = ({ name }: ShadowNodeFamily) => name === 'RNSScreenStack';

const isHidden = ({ accessibilityElementsHidden, importantForAccessibility }: Props) =>
  !!accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants';

/** Finds native modals, and views with the role "dialog". */
const findDialogs = (items: ShadowNode[]): ShadowNodeFamily[] =>
  items.flatMap(({ family, children }) => {
    const props = getViewProps(family);
    // Skips the whole branch, so a dialog that is hidden or not displayed doesn't cover the rest.
    if (isNotDisplayed(family, props) || isHidden(props)) return [];
    const isDialog = family.name === 'RCTModalHostView' || props.role === 'dialog';
    return [...(isDialog ? [family] : []), ...findDialogs(children)];
  });

export function getScreenElements(surfaceId: number): ScreenElement[] {
  layOutSurface(surfaceId);
  const { children } = surfaces.get(surfaceId) ?? { children: [] };
  // The list has parents before their content and earlier siblings before later ones, so the last
  // entry is the topmost. Without a dialog, nothing starts as covered.
  const dialog = findDialogs(children).at(-1);
  const context = {
    corner: screen.box,
    area: screen.box,
    isCovered: !!dialog,
    isHiddenFromScreenReader: false,
    opacity: 1,
    dialog,
  };
  return children.flatMap((item) => buildScreenElements(item, context));
}
