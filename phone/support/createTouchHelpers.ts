import type { NativeSide } from '../natives';
import type { ScreenElement } from '../natives/screenElements';
import { flattenElements, getAccessibleName, isInsideElement } from './screenElementQueries';

/** Creates functions that check whether an element can be tapped, and find what is in the way. */
export function createTouchHelpers(natives: NativeSide) {
  const getCentre = ({ visible, box }: ScreenElement) => {
    const { x, y, width, height } = visible ?? box;
    return { x: x + width / 2, y: y + height / 2 };
  };

  /** Returns the view that a tap on the centre of an element hits instead, or undefined if it hits the element. */
  function findCover(view: ScreenElement) {
    const { x, y } = getCentre(view);
    const touched = natives.findTouchTarget(x, y);
    if (flattenElements([view]).some(({ family }) => family === touched)) return undefined;
    let root = view;
    while (root.parent) root = root.parent;
    const above = flattenElements([root]).find(({ family }) => family === touched);
    // An element without a role counts as uncovered if it is part of the control that was hit.
    if (!view.role && above && isInsideElement(view, above)) return undefined;
    return { above, family: touched };
  }

  /** Returns the reason why an element can't be tapped at its centre, or undefined if it can. */
  function getTouchObstacle(view: ScreenElement) {
    const { box, visible, clippedBy, isCovered, opacity } = view;
    if (isCovered) return 'is behind another screen';
    if (box.width === 0 || box.height === 0) return `has no visible area (${box.width} x ${box.height})`;
    const { keyboard, box: visibleArea } = natives.screen;
    if (keyboard > 0 && box.y + box.height / 2 > visibleArea.height) return 'is covered by the keyboard';
    if (!visible) return `is clipped by ${clippedBy?.name ?? 'the edge of the screen'}`;
    if (opacity < 0.05) return 'is transparent';
    const cover = findCover(view);
    return (
      cover &&
      `is covered by ${(cover.above && (getAccessibleName(cover.above) || cover.above.id)) ?? cover.family?.name}`
    );
  }

  /** Scrolls each enclosing scroll view in which the element isn't fully visible. */
  function scrollIntoView({ box, parent }: ScreenElement) {
    for (let area = parent; area; area = area.parent) {
      if (!natives.getScrollAxis(area.family) || !area.visible) continue;
      const { x, y, width, height } = area.visible;
      const { offset = { x: 0, y: 0 } } = area.family;
      const getScrollDistance = (from: number, size: number, start: number, visibleSize: number) =>
        from < start || from + size > start + visibleSize ? from + size / 2 - start - visibleSize / 2 : 0;
      const right = getScrollDistance(box.x, Math.min(box.width, width), x, width);
      const down = getScrollDistance(box.y, Math.min(box.height, height), y, height);
      if (right || down) natives.drag(area.family, offset.x + right, offset.y + down);
    }
  }

  return { getCentre, findCover, getTouchObstacle, scrollIntoView };
}
