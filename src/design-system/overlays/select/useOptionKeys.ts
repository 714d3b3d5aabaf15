import { useRef, useState } from 'react';
import { Platform, type ViewProps } from 'react-native';
import { now } from '~/platform/clock';

export interface OptionKeysProps {
  count: number;
  /** Whether the row can be chosen; the others are passed over. */
  canChoose: (index: number) => boolean;
  textOf: (index: number) => string;
  /** The chosen row, from which the keys start. */
  start: number;
  onChoose: (index: number) => void;
  /** Brings a row into view. */
  reveal: (index: number) => void;
}

interface KeyEvent {
  key: string;
  ctrlKey: boolean;
  metaKey: boolean;
  altKey: boolean;
  preventDefault(): void;
}

/** Letters typed within this time belong to one word. */
const TYPING_PAUSE = 700;

/** Lets the keyboard walk through a list: arrows, Home, End, the first letters, Enter and Space to choose. */
export function useOptionKeys({ count, canChoose, textOf, start, onChoose, reveal }: OptionKeysProps) {
  const [walked, setWalked] = useState<number>();
  const typed = useRef({ text: '', at: 0 });
  const current = walked !== undefined && walked < count ? walked : start;

  const search = (from: number, step: 1 | -1, fits = canChoose) => {
    for (let index = from; index >= 0 && index < count; index += step) if (fits(index)) return index;
    return undefined;
  };
  const searchText = (letter: string) => {
    const { text, at } = typed.current;
    const word = (now() - at < TYPING_PAUSE ? text : '') + letter.toLowerCase();
    typed.current = { text: word, at: now() };
    const fits = (index: number) => canChoose(index) && textOf(index).toLowerCase().startsWith(word);
    // A first letter pressed again goes on to the next row that begins with it.
    return search(word.length === 1 ? current + 1 : Math.max(current, 0), 1, fits) ?? search(0, 1, fits);
  };
  const target = (key: string) => {
    if (key === 'ArrowDown') return search(current + 1, 1);
    if (key === 'ArrowUp') return search(current < 0 ? count - 1 : current - 1, -1);
    if (key === 'Home') return search(0, 1);
    if (key === 'End') return search(count - 1, -1);
    return key.length === 1 ? searchText(key) : undefined;
  };
  const onKeyDown = (event: KeyEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey || event.key === 'Tab') return;
    const isTyping = event.key === ' ' && now() - typed.current.at < TYPING_PAUSE;
    if (event.key === 'Enter' || (event.key === ' ' && !isTyping)) {
      event.preventDefault();
      if (current >= 0 && canChoose(current)) onChoose(current);
      return;
    }
    const next = target(event.key);
    if (next === undefined) return;
    event.preventDefault();
    setWalked(next);
    reveal(next);
  };
  return {
    /** The row that the keys have reached, once they are used. */
    activeIndex: walked === undefined ? undefined : current,
    keyProps: Platform.OS === 'web' ? ({ tabIndex: 0, onKeyDown } as ViewProps) : undefined,
  };
}
