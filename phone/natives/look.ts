/*
 * Turns the shadow tree of a surface into a tree of what there is to see: boxes on the screen, the
 * part of each left visible, roles, words, states and opacity. `look` has the surface laid out
 * first, since `see` reads the frames, and then looks for the dialog on top. From there `see`
 * walks down, handing the children of each view a `Place` with what its ancestors add up to: the
 * corner to count from, the area not yet cut away, silence and opacity.
 */
import { layOut } from './layout';
import { type Box, clips, isAway, isScreen, shiftOf } from './places';
import { screen } from './screen';
import {
  type Family,
  isField,
  isSwitch,
  isText,
  isWindow,
  type Point,
  type Props,
  propsOf,
  type ShadowNode,
  surfaces,
} from './shadowTree';
import { valueOf, wordsOf } from './texts';

/** One view as a person, or his screen reader, finds it. */
export type Seen = {
  family: Family;
  parent?: Seen;
  children: Seen[];
  role?: string;
  label?: string;
  id?: string;
  /** The words of a text; of a field, what stands in it. */
  text?: string;
  placeholder?: string;
  state: { disabled?: boolean; checked?: boolean | 'mixed'; selected?: boolean; expanded?: boolean };
  box: Box;
  /** The part that no other view cuts away; nothing when it is all gone. */
  visible?: Box;
  /** What cut away the last of it. */
  cutBy?: Family;
  /** Under another screen or window, or hidden from screen readers. */
  isUnder: boolean;
  isSilent: boolean;
  opacity: number;
};

const roles: Record<string, string> = { header: 'heading', adjustable: 'slider', image: 'img', imagebutton: 'button' };

/**
 * A role that is given wins over the kind of view, and `role` over `accessibilityRole`. A role of
 * 'none' counts as not given, so a field with it is still a 'textbox'. Names that `roles` lacks
 * pass unchanged.
 */
function roleOf(family: Family, props: Props) {
  const role = (props.role ?? props.accessibilityRole) as string | undefined;
  if (role && role !== 'none') return roles[role] ?? role;
  if (isField(family)) return 'textbox';
  return isSwitch(family) ? 'switch' : undefined;
}

/**
 * Boxes that merely touch have nothing in common. With x 0 and width 100 against x 80 and width
 * 50, x is 80 and the width is min(100, 130) - 80 = 20.
 */
const common = (one: Box, other: Box): Box | undefined => {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  const width = Math.min(one.x + one.width, other.x + other.width) - x;
  const height = Math.min(one.y + one.height, other.y + other.height) - y;
  return width > 0 && height > 0 ? { x, y, width, height } : undefined;
};

type Place = Pick<Seen, 'parent' | 'isUnder' | 'isSilent' | 'opacity' | 'cutBy'> & {
  corner: Point;
  /**
   * Nothing once a view that clips is itself out of sight, and then all below it stays invisible
   * too, up to a window.
   */
  area?: Box;
  /** The dialog on top, under which all else lies. */
  dialog?: Family;
};

function see(item: ShadowNode, place: Place): Seen[] {
  const { family } = item;
  const props = propsOf(family);
  // Leaves out the whole branch, not just this view.
  if (!family.frame || isAway(family, props)) return [];
  const { left, top, width, height } = family.frame;
  const shift = shiftOf(family);
  // A window counts from the screen's corner, whatever it stands in.
  const { x, y } = isWindow(family) ? screen.box : place.corner;
  const box = { x: x + left + shift.x, y: y + top + shift.y, width, height };
  // A window starts again with the full screen, so what clips its ancestors doesn't cut it.
  // Silence and opacity still come down to it.
  const area = isWindow(family) ? screen.box : place.area;
  const visible = area && common(area, box);
  const state = (props.accessibilityState ?? {}) as Seen['state'];
  const seen: Seen = {
    family,
    parent: place.parent,
    children: [],
    role: roleOf(family, props),
    label: props.accessibilityLabel as string | undefined,
    id: props.testID as string | undefined,
    text: isText(family) ? wordsOf(item) : isField(family) ? valueOf(family) : undefined,
    placeholder: props.placeholder as string | undefined,
    state: isSwitch(family) ? { ...state, checked: !!(props.on ?? props.value) } : state,
    box,
    visible,
    cutBy: visible ? undefined : place.cutBy,
    isUnder: place.isUnder && family !== place.dialog,
    isSilent: place.isSilent || isHidden(props),
    opacity: place.opacity * Number(props.opacity ?? 1),
  };
  // Children blame the nearest view that clips, unless that one had already been cut away itself:
  // then they blame whatever cut it.
  const cuts = clips(family, props);
  // What is scrolled moves against the offset: a box at y 100 with an offset of 30 has its
  // children count from 70.
  const inner = {
    parent: seen,
    corner: { x: box.x - (family.offset?.x ?? 0), y: box.y - (family.offset?.y ?? 0) },
    area: cuts ? visible : area,
    cutBy: cuts && (visible || isFlat(box)) ? family : place.cutBy,
    isSilent: seen.isSilent,
    opacity: seen.opacity,
    dialog: place.dialog,
  };
  // In a stack just the last screen lies on top; its other children, and all within them, are
  // under it.
  const lastScreen = item.children.findLast((child) => isScreen(child.family));
  const children = isText(family) ? item.children.filter((child) => child.family.frame) : item.children;
  seen.children = children.flatMap((child) =>
    see(child, { ...inner, isUnder: seen.isUnder || (isStack(family) && child !== lastScreen) }),
  );
  return [seen];
}

/**
 * Such a box never has a visible part, even in the middle of the screen, so being invisible
 * doesn't show that something else cut it.
 */
const isFlat = ({ width, height }: Box) => width === 0 || height === 0;
const isStack = ({ name }: Family) => name === 'RNSScreenStack';

const isHidden = ({ accessibilityElementsHidden, importantForAccessibility }: Props) =>
  !!accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants';

/** Windows of their own, and sheets within the app's. */
const dialogsIn = (items: ShadowNode[]): Family[] =>
  items.flatMap(({ family, children }) => {
    const props = propsOf(family);
    // A dialog within a hidden or absent view must not put the rest of the surface under it.
    if (isAway(family, props) || isHidden(props)) return [];
    const isDialog = family.name === 'RCTModalHostView' || props.role === 'dialog';
    return [...(isDialog ? [family] : []), ...dialogsIn(children)];
  });

/** All views of a surface. */
export function look(surfaceId: number): Seen[] {
  layOut(surfaceId);
  const { children } = surfaces.get(surfaceId) ?? { children: [] };
  // A dialog is listed before those within it, so the last is the inner one, or the later of two
  // side by side.
  const dialog = dialogsIn(children).at(-1);
  // With a dialog, everything begins as under it. `see` lifts that at the dialog's own family, and
  // its children inherit the change.
  const place = { corner: screen.box, area: screen.box, isUnder: !!dialog, isSilent: false, opacity: 1, dialog };
  return children.flatMap((item) => see(item, place));
}
