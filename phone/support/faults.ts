import type { Natives } from '../natives';
import type { Seen } from '../natives/look';
import type { Box } from '../natives/places';
import { lettersOf } from './letters';
import { reachOf } from './reach';
import { nameOf, withAll } from './views';

/** Yoga and the texts' widths are exact to a third of a point. */
const TOLERANCE = 1;
const pressable = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch'];

/** How far one box reaches beyond another, sideways and up or down. */
const beyond = (inner: Box, outer: Box) => ({
  x: Math.max(outer.x - inner.x, inner.x + inner.width - outer.x - outer.width),
  y: Math.max(outer.y - inner.y, inner.y + inner.height - outer.y - outer.height),
});

/** A view and all that it stands in. */
const ancestorsOf = (view: Seen): Seen[] => [view, ...(view.parent ? ancestorsOf(view.parent) : [])];

/** What on a screen is meant for a person, but can't be read or pressed by him. */
export function faultsIn(views: Seen[], natives: Natives): string[] {
  const { coverOf, obstacleTo } = reachOf(natives);
  const all = withAll(views);
  const letters = lettersOf(all, natives);

  /** No text is flat, or cut away by what doesn't scroll. */
  function faultOfText({ box, parent }: Seen) {
    if (box.width === 0 || box.height === 0) return 'is flat';
    let inner = box;
    for (let outer = parent; outer; outer = outer.parent) {
      if (!natives.clips(outer.family)) continue;
      const axis = natives.scrollAxis(outer.family);
      const { x, y } = beyond(inner, outer.box);
      if (axis !== 'x' && x > TOLERANCE) return `lies beyond the side of ${outer.id ?? outer.family.name}`;
      if (axis !== 'y' && y > TOLERANCE) return `is cut by ${outer.id ?? outer.family.name}`;
      // Wherever it is now, it can be brought into the scroll view.
      if (axis) inner = outer.box;
    }
    return undefined;
  }

  /** A finger in its middle reaches it, and its label stands there. A toast goes, or can be closed. */
  function faultOfButton(button: Seen) {
    const cover = coverOf(button)?.above;
    const isToast = (view: Seen) =>
      /alert|status/.test(view.role ?? '') && withAll([view]).some(({ role }) => role === 'button');
    if (cover && ancestorsOf(cover).some(isToast)) return undefined;
    return obstacleTo(button) ?? (letters.isOffMiddle(button) ? 'has its words beside its middle' : undefined);
  }

  /**
   * Android knows no modal views: what stands behind a sheet has to be silent by itself. A window silences the others,
   * and a screen those below it. What fills the screen is the ground beside the sheet, which closes it.
   */
  function heardBehind(sheet: Seen) {
    const around = ancestorsOf(sheet);
    if (natives.system !== 'android' || around.some(({ family }) => natives.isWindow(family))) return [];
    const isBelow = (view: Seen) =>
      ancestorsOf(view).some((one) => natives.isScreen(one.family) && !around.includes(one));
    const isGround = ({ box }: Seen) => Math.max(...Object.values(beyond(natives.screen.box, box))) <= 0;
    return all
      .filter(({ role = '', isUnder, isSilent }) => isUnder && !isSilent && pressable.includes(role))
      .filter((view) => !isBelow(view) && !isGround(view))
      .map((view) => `${view.role} "${nameOf(view)}" is heard behind "${nameOf(sheet)}"`);
  }

  const sheet = all.findLast(({ role, isSilent, isUnder }) => role === 'dialog' && !isSilent && !isUnder);
  const faults = all
    .filter(({ isUnder, isSilent, opacity, visible }) => !isUnder && opacity > 0.05 && (!isSilent || !!visible))
    .flatMap((view) => {
      const isButton = pressable.includes(view.role ?? '') && !!view.visible && !view.isSilent;
      // A field may be higher than the box around it, as long as its middle shows.
      const isText = !!view.text?.trim() && view.role !== 'textbox';
      // What is silent may be folded away, but where it shows, it is read.
      const faultOfWords = () => (view.isSilent ? undefined : faultOfText(view)) ?? letters.faultOf(view);
      const fault = isText ? faultOfWords() : isButton ? faultOfButton(view) : undefined;
      return fault ? [`${view.role ?? 'text'} "${nameOf(view)}" ${fault}`] : [];
    });
  return [...faults, ...(sheet ? heardBehind(sheet) : [])];
}
