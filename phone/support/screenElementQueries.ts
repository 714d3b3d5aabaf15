import type { ScreenElement } from '../natives/screenElements';

export type TextMatcher = string | RegExp;

/** Returns the elements and all their descendants, each parent before its children. */
export const flattenElements = (views: ScreenElement[]): ScreenElement[] =>
  views.flatMap((view) => [view, ...flattenElements(view.children)]);

const oneLine = (text: string) => text.replace(/\s+/g, ' ').trim();

export const matchesText = (text: string | undefined, name: TextMatcher) =>
  text !== undefined && (typeof name === 'string' ? oneLine(text) === name : name.test(oneLine(text)));

export const containsText = (text: string, part: TextMatcher) =>
  typeof part === 'string' ? text.includes(part) : part.test(text);

/** Returns all text in an element as a single line. */
export const getElementText = (view: ScreenElement) =>
  oneLine(
    flattenElements([view])
      .map(({ text = '' }) => text)
      .join(' '),
  );

/**
 * Returns the name that screen readers announce: the label, or the content if there is no label. Text fields without a
 * label use their placeholder.
 */
export function getAccessibleName({ label, role, placeholder, text, children }: ScreenElement): string {
  if (role === 'textbox') return oneLine(label ?? placeholder ?? '');
  return oneLine(label ?? text ?? children.map(getAccessibleName).join(' '));
}

/** Whether at least part of an element is visible. Elements behind another screen or a dialog count as invisible. */
export const isVisible = ({ visible, isCovered, opacity }: ScreenElement) => !!visible && !isCovered && opacity > 0.05;

export const isInsideElement = (view: ScreenElement | undefined, outer: ScreenElement): boolean =>
  !!view && (view.family === outer.family || isInsideElement(view.parent, outer));
