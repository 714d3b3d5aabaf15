import type { ScreenElement } from '../natives/screenElements';

export type TextMatcher = string | RegExp;

/** Views and all that is in them, from top to bottom. */
export const flattenElements = (views: ScreenElement[]): ScreenElement[] =>
  views.flatMap((view) => [view, ...flattenElements(view.children)]);

const oneLine = (text: string) => text.replace(/\s+/g, ' ').trim();

export const matchesText = (text: string | undefined, name: TextMatcher) =>
  text !== undefined && (typeof name === 'string' ? oneLine(text) === name : name.test(oneLine(text)));

/** Whether a text says this somewhere. */
export const containsText = (text: string, part: TextMatcher) =>
  typeof part === 'string' ? text.includes(part) : part.test(text);

/** All words in a view, as one line. */
export const getElementText = (view: ScreenElement) =>
  oneLine(
    flattenElements([view])
      .map(({ text = '' }) => text)
      .join(' '),
  );

/** What a screen reader calls a view: by its label, else by all that is in it. */
export function getAccessibleName({ label, role, placeholder, text, children }: ScreenElement): string {
  if (role === 'textbox') return oneLine(label ?? placeholder ?? '');
  return oneLine(label ?? text ?? children.map(getAccessibleName).join(' '));
}

/** Whether a person can see it: on top, not see-through, and not all cut away. */
export const isVisible = ({ visible, isCovered, opacity }: ScreenElement) => !!visible && !isCovered && opacity > 0.05;

export const isInsideElement = (view: ScreenElement | undefined, outer: ScreenElement): boolean =>
  !!view && (view.family === outer.family || isInsideElement(view.parent, outer));
