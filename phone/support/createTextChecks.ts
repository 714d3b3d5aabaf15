import type { NativeSide } from '../natives';
import type { ScreenElement } from '../natives/screenElements';
import { flattenElements } from './screenElementQueries';

/** Minimum gap between text and its neighbours, in points. */
const MIN_GAP = 16;
/**
 * Free space beside truncated text is ignored up to this width (in points), because it is too narrow for another
 * character.
 */
const MIN_FREE_SPACE = 12;

/** Whether an element contains text, a control or an image, even if it is currently hidden. */
const hasContent = ({ family, text }: ScreenElement) =>
  !!text?.trim() || /SVGSvgView|TextInput|Switch|Image/.test(family.name);

/** Whether text is mainly a number, such as an account number or an amount with its currency, rather than a name. */
const isMostlyDigits = (text: string) => (text.match(/\d/g)?.length ?? 0) >= (text.match(/\p{L}/gu)?.length ?? 0);

/** Creates checks for text that doesn't fit its box and for labels that aren't centred. */
export function createTextChecks(all: ScreenElement[], natives: NativeSide) {
  const isBox = ({ family }: ScreenElement) => {
    const { backgroundColor, borderWidth } = natives.getViewProps(family);
    return !!backgroundColor || !!borderWidth;
  };
  const visibleElements = all.filter((view) => hasContent(view) || isBox(view));

  /** Returns how much wider a text element could be without touching its neighbours. */
  function getFreeSpaceBeside({ box, family, parent }: ScreenElement) {
    let [left, right] = [0, natives.screen.width];
    // Text can't extend beyond an ancestor that has a border or a background, or that clips its content.
    for (let outer = parent; outer; outer = outer.parent) {
      if (!isBox(outer) && !natives.clipsContent(outer.family)) continue;
      left = Math.max(left, outer.box.x);
      right = Math.min(right, outer.box.x + outer.box.width);
    }
    for (const { box: other, family: one } of visibleElements) {
      if (one === family || other.y >= box.y + box.height || other.y + other.height <= box.y) continue;
      if (other.x + other.width <= box.x + 1) left = Math.max(left, other.x + other.width);
      else if (other.x >= box.x + box.width - 1) right = Math.min(right, other.x);
    }
    const free = [box.x - left, right - box.x - box.width].map((gap) => Math.max(0, gap - MIN_GAP));
    return free[0]! + free[1]!;
  }

  /**
   * Returns the reason why text is hard to read, or undefined if there is none. Numbers must not be truncated, and
   * words must not be broken. Names may be truncated if there is no more space.
   */
  function getTextProblem(view: ScreenElement) {
    const layout = natives.getTextLayout(view.family);
    if (!layout) return undefined;
    const { lines, isCut, characters, height } = layout;
    const last = lines.at(-1)!;
    const hiddenText = characters.slice(last.to).join('');
    const visibleText = characters.slice(0, last.to).join('');
    if (isCut && /\d/.test(hiddenText) && isMostlyDigits(characters.join('')))
      return `is truncated to "${visibleText}…"`;
    if (isCut && getFreeSpaceBeside(view) > MIN_FREE_SPACE)
      return `is truncated to "${visibleText}…" although there is free space`;
    const brokenLine = lines.find(({ endsWithinWord }) => endsWithinWord);
    if (brokenLine) {
      const word =
        /\S*$/.exec(characters.slice(0, brokenLine.to).join(''))![0] +
        /^\S*/.exec(characters.slice(brokenLine.to).join(''))![0];
      // Email addresses, URLs and long keys may be broken, because they have no spaces.
      if (!/[@/_]|\p{L}\d|\d\p{L}/u.test(word)) return `has a line break within "${word}"`;
    }
    if (height > view.box.height + 1) return `needs a height of ${height}, but its box is only ${view.box.height} high`;
    return undefined;
  }

  /** Whether a button contains only a label that should be centred but isn't. */
  function isOffCentre(button: ScreenElement) {
    const [label, ...more] = flattenElements([button]).filter(hasContent);
    if (!label || more.length > 0 || natives.getViewProps(label.family).textAlign !== 'center') return false;
    return Math.abs(label.box.x + label.box.width / 2 - button.box.x - button.box.width / 2) > 3;
  }

  return { getTextProblem, isOffCentre };
}
