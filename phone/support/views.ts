import type { Seen } from '../natives/look';

export type Name = string | RegExp;

/** Views and all that is in them, from top to bottom. */
export const withAll = (views: Seen[]): Seen[] => views.flatMap((view) => [view, ...withAll(view.children)]);

const oneLine = (text: string) => text.replace(/\s+/g, ' ').trim();

export const fits = (text: string | undefined, name: Name) =>
  text !== undefined && (typeof name === 'string' ? oneLine(text) === name : name.test(oneLine(text)));

/** Whether a text says this somewhere. */
export const says = (text: string, part: Name) => (typeof part === 'string' ? text.includes(part) : part.test(text));

/** All words in a view, as one line. */
export const wordsIn = (view: Seen) =>
  oneLine(
    withAll([view])
      .map(({ text = '' }) => text)
      .join(' '),
  );

/** What a screen reader calls a view: by its label, else by all that is in it. */
export function nameOf({ label, role, placeholder, text, children }: Seen): string {
  if (role === 'textbox') return oneLine(label ?? placeholder ?? '');
  return oneLine(label ?? text ?? children.map(nameOf).join(' '));
}

/** Whether a person can see it: on top, not see-through, and not all cut away. */
export const isInSight = ({ visible, isUnder, opacity }: Seen) => !!visible && !isUnder && opacity > 0.05;

export const isWithin = (view: Seen | undefined, outer: Seen): boolean =>
  !!view && (view.family === outer.family || isWithin(view.parent, outer));
