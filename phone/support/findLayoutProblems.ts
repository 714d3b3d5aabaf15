import type { NativeSide } from '../natives';
import type { ScreenElement } from '../natives/screenElements';
import type { Box } from '../natives/viewPositions';
import { createTextChecks } from './createTextChecks';
import { createTouchHelpers } from './createTouchHelpers';
import { flattenElements, getAccessibleName } from './screenElementQueries';

/** Yoga and the texts' widths are exact to a third of a point. */
const TOLERANCE = 1;
const pressableRoles = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch'];

/** How far one box reaches beyond another, sideways and up or down. */
const getOverflow = (inner: Box, outer: Box) => ({
  x: Math.max(outer.x - inner.x, inner.x + inner.width - outer.x - outer.width),
  y: Math.max(outer.y - inner.y, inner.y + inner.height - outer.y - outer.height),
});

/** A view and all that it stands in. */
const getSelfAndAncestors = (view: ScreenElement): ScreenElement[] => [
  view,
  ...(view.parent ? getSelfAndAncestors(view.parent) : []),
];

/** What on a screen is meant for a person, but can't be read or pressed by him. */
export function findLayoutProblems(views: ScreenElement[], natives: NativeSide): string[] {
  const { coverOf, obstacleTo } = createTouchHelpers(natives);
  const all = flattenElements(views);
  const letters = createTextChecks(all, natives);

  /** No text is flat, or cut away by what doesn't scroll. */
  function faultOfText({ box, parent }: ScreenElement) {
    if (box.width === 0 || box.height === 0) return 'is flat';
    let inner = box;
    for (let outer = parent; outer; outer = outer.parent) {
      if (!natives.clipsContent(outer.family)) continue;
      const axis = natives.getScrollAxis(outer.family);
      const { x, y } = getOverflow(inner, outer.box);
      if (axis !== 'x' && x > TOLERANCE) return `lies beyond the side of ${outer.id ?? outer.family.name}`;
      if (axis !== 'y' && y > TOLERANCE) return `is cut by ${outer.id ?? outer.family.name}`;
      // Wherever it is now, it can be brought into the scroll view.
      if (axis) inner = outer.box;
    }
    return undefined;
  }

  /** A finger in its middle reaches it, and its label stands there. A toast goes, or can be closed. */
  function faultOfButton(button: ScreenElement) {
    const cover = coverOf(button)?.above;
    const isToast = (view: ScreenElement) =>
      /alert|status/.test(view.role ?? '') && flattenElements([view]).some(({ role }) => role === 'button');
    if (cover && getSelfAndAncestors(cover).some(isToast)) return undefined;
    return obstacleTo(button) ?? (letters.isOffMiddle(button) ? 'has its words beside its middle' : undefined);
  }

  /**
   * Android knows no modal views: what stands behind a sheet has to be silent by itself. A window silences the others,
   * and a screen those below it. What fills the screen is the ground beside the sheet, which closes it.
   */
  function heardBehind(sheet: ScreenElement) {
    const around = getSelfAndAncestors(sheet);
    if (natives.system !== 'android' || around.some(({ family }) => natives.isWindow(family))) return [];
    const isBelow = (view: ScreenElement) =>
      getSelfAndAncestors(view).some((one) => natives.isScreen(one.family) && !around.includes(one));
    const isGround = ({ box }: ScreenElement) => Math.max(...Object.values(getOverflow(natives.screen.box, box))) <= 0;
    return all
      .filter(
        ({ role = '', isCovered, isHiddenFromScreenReader }) =>
          isCovered && !isHiddenFromScreenReader && pressableRoles.includes(role),
      )
      .filter((view) => !isBelow(view) && !isGround(view))
      .map((view) => `${view.role} "${getAccessibleName(view)}" is heard behind "${getAccessibleName(sheet)}"`);
  }

  const sheet = all.findLast(
    ({ role, isHiddenFromScreenReader, isCovered }) => role === 'dialog' && !isHiddenFromScreenReader && !isCovered,
  );
  const faults = all
    .filter(
      ({ isCovered, isHiddenFromScreenReader, opacity, visible }) =>
        !isCovered && opacity > 0.05 && (!isHiddenFromScreenReader || !!visible),
    )
    .flatMap((view) => {
      const isButton = pressableRoles.includes(view.role ?? '') && !!view.visible && !view.isHiddenFromScreenReader;
      // A field may be higher than the box around it, as long as its middle shows.
      const isText = !!view.text?.trim() && view.role !== 'textbox';
      // What is silent may be folded away, but where it shows, it is read.
      const faultOfWords = () =>
        (view.isHiddenFromScreenReader ? undefined : faultOfText(view)) ?? letters.faultOf(view);
      const fault = isText ? faultOfWords() : isButton ? faultOfButton(view) : undefined;
      return fault ? [`${view.role ?? 'text'} "${getAccessibleName(view)}" ${fault}`] : [];
    });
  return [...faults, ...(sheet ? heardBehind(sheet) : [])];
}
