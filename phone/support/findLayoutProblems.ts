import type { NativeSide } from '../natives';
import type { ScreenElement } from '../natives/screenElements';
import type { Box } from '../natives/viewPositions';
import { createTextChecks } from './createTextChecks';
import { createTouchHelpers } from './createTouchHelpers';
import { flattenElements, getAccessibleName } from './screenElementQueries';

/** Tolerance in points. Positions and text widths are rounded to a third of a point. */
const TOLERANCE = 1;
const pressableRoles = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch'];

/** Returns how far `inner` extends beyond `outer` on each axis. */
const getOverflow = (inner: Box, outer: Box) => ({
  x: Math.max(outer.x - inner.x, inner.x + inner.width - outer.x - outer.width),
  y: Math.max(outer.y - inner.y, inner.y + inner.height - outer.y - outer.height),
});

const getSelfAndAncestors = (view: ScreenElement): ScreenElement[] => [
  view,
  ...(view.parent ? getSelfAndAncestors(view.parent) : []),
];

/**
 * Finds unreadable text, controls that can't be pressed, and controls that screen readers can still reach although a
 * sheet covers them.
 */
export function findLayoutProblems(views: ScreenElement[], natives: NativeSide): string[] {
  const { findCover, getTouchObstacle } = createTouchHelpers(natives);
  const all = flattenElements(views);
  const textChecks = createTextChecks(all, natives);

  /** Reports text that has no size, or that is clipped and can't be scrolled into view. */
  function getClippingProblem({ box, parent }: ScreenElement) {
    if (box.width === 0 || box.height === 0) return 'has no visible area';
    let inner = box;
    for (let outer = parent; outer; outer = outer.parent) {
      if (!natives.clipsContent(outer.family)) continue;
      const axis = natives.getScrollAxis(outer.family);
      const { x, y } = getOverflow(inner, outer.box);
      if (axis !== 'x' && x > TOLERANCE) return `extends beyond the side of ${outer.id ?? outer.family.name}`;
      if (axis !== 'y' && y > TOLERANCE) return `is clipped by ${outer.id ?? outer.family.name}`;
      // Text in a scroll view can be scrolled into view. From here on, the loop checks whether the scroll view itself
      // is clipped.
      if (axis) inner = outer.box;
    }
    return undefined;
  }

  /**
   * A button must react to a tap on its centre, and its label must be centred if it is meant to be. A toast may cover
   * it, because toasts can be closed.
   */
  function getButtonProblem(button: ScreenElement) {
    const cover = findCover(button)?.above;
    const isToast = (view: ScreenElement) =>
      /alert|status/.test(view.role ?? '') && flattenElements([view]).some(({ role }) => role === 'button');
    if (cover && getSelfAndAncestors(cover).some(isToast)) return undefined;
    return getTouchObstacle(button) ?? (textChecks.isOffCentre(button) ? 'has a label that is not centred' : undefined);
  }

  /**
   * Finds controls that screen readers can still reach although a sheet covers them. Android has no equivalent of
   * `accessibilityViewIsModal`, so the app has to hide these controls itself, unless the sheet is a separate window or
   * the controls are on another screen. Controls that fill the screen are ignored, because they are the sheet's
   * backdrop.
   */
  function findControlsBehind(sheet: ScreenElement) {
    const sheetAndAncestors = getSelfAndAncestors(sheet);
    if (natives.system !== 'android' || sheetAndAncestors.some(({ family }) => natives.isWindow(family))) return [];
    const isOnOtherScreen = (view: ScreenElement) =>
      getSelfAndAncestors(view).some((one) => natives.isScreen(one.family) && !sheetAndAncestors.includes(one));
    const sheetName = getAccessibleName(sheet);
    const isBackdrop = ({ box }: ScreenElement) =>
      Math.max(...Object.values(getOverflow(natives.screen.box, box))) <= 0;
    return all
      .filter(
        ({ role = '', isCovered, isHiddenFromScreenReader }) =>
          isCovered && !isHiddenFromScreenReader && pressableRoles.includes(role),
      )
      .filter((view) => !isOnOtherScreen(view) && !isBackdrop(view))
      .map(
        (view) =>
          `${view.role} "${getAccessibleName(view)}" can still be reached by screen readers behind "${sheetName}"`,
      );
  }

  const sheet = all.findLast(
    ({ role, isHiddenFromScreenReader, isCovered }) => role === 'dialog' && !isHiddenFromScreenReader && !isCovered,
  );
  const problems = all
    .filter(
      ({ isCovered, isHiddenFromScreenReader, opacity, visible }) =>
        !isCovered && opacity > 0.05 && (!isHiddenFromScreenReader || !!visible),
    )
    .flatMap((view) => {
      const isButton = pressableRoles.includes(view.role ?? '') && !!view.visible && !view.isHiddenFromScreenReader;
      // Text fields are skipped, because they may be taller than the box around them.
      const isText = !!view.text?.trim() && view.role !== 'textbox';
      // Text that is hidden from screen readers may be in a collapsed section, so it may be clipped.
      const getTextProblem = () =>
        (view.isHiddenFromScreenReader ? undefined : getClippingProblem(view)) ?? textChecks.getTextProblem(view);
      const problem = isText ? getTextProblem() : isButton ? getButtonProblem(view) : undefined;
      return problem ? [`${view.role ?? 'text'} "${getAccessibleName(view)}" ${problem}`] : [];
    });
  return [...problems, ...(sheet ? findControlsBehind(sheet) : [])];
}
