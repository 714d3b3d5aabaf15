import { useId, useRef, useState, type KeyboardEvent } from 'react';
import { type ViewProps } from 'react-native';
import { getElapsedTime } from '~/platform/clock';
import { type Listbox, type ListboxProps } from './ListboxProps';

/** Letters typed within this time belong to one word. */
const TYPING_TIMEOUT_MS = 700;

/** From the search field an arrow leads to an end of the list. */
const searchFieldKeys: Partial<Record<string, string>> = { ArrowDown: 'Home', ArrowUp: 'End' };

/** Lets the keyboard walk through a list: arrows, Home, End, the first letters, Enter and Space to choose. */
export function useListbox<Row>({ list, rows, getOption, start, multiselect, onChoose }: ListboxProps<Row>): Listbox {
  const id = useId();
  const [walked, setWalked] = useState<number>();
  const typed = useRef({ text: '', at: 0 });
  const count = rows.length;
  const current = walked !== undefined && walked < count ? walked : start;

  const idOf = (index: number) => `${id}${index}`;
  const optionAt = (index: number) => (rows[index] === undefined ? undefined : getOption(rows[index]));
  const canChoose = (index: number) => !!optionAt(index) && !optionAt(index)?.disabled;
  const reveal = (index: number) => {
    const drawn = document.getElementById(idOf(index));
    if (drawn) drawn.scrollIntoView({ block: 'nearest' });
    else list.current?.scrollToIndex({ index, animated: false, viewPosition: 0.5 });
  };

  const search = (from: number, step: 1 | -1, fits = canChoose) => {
    for (let index = from; index >= 0 && index < count; index += step) if (fits(index)) return index;
    return undefined;
  };
  const searchText = (letter: string) => {
    const { text, at } = typed.current;
    const word = (getElapsedTime() - at < TYPING_TIMEOUT_MS ? text : '') + letter.toLowerCase();
    typed.current = { text: word, at: getElapsedTime() };
    const fits = (index: number) => canChoose(index) && !!optionAt(index)?.label.toLowerCase().startsWith(word);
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
  const onKeyDown = (event: KeyboardEvent) => {
    // A field among the rows keeps its keys.
    if (event.target instanceof HTMLInputElement) return;
    if (event.ctrlKey || event.metaKey || event.altKey || event.key === 'Tab') return;
    const isTyping = event.key === ' ' && getElapsedTime() - typed.current.at < TYPING_TIMEOUT_MS;
    if (event.key === 'Enter' || (event.key === ' ' && !isTyping)) {
      event.preventDefault();
      const row = rows[current];
      if (row !== undefined && canChoose(current)) onChoose(row);
      return;
    }
    const next = target(event.key);
    if (next === undefined) return;
    event.preventDefault();
    setWalked(next);
    reveal(next);
  };
  const enter = (event: KeyboardEvent) => {
    const next = target(searchFieldKeys[event.key] ?? '');
    if (next === undefined) return;
    event.preventDefault();
    setWalked(next);
    reveal(next);
    (list.current?.getScrollableNode() as HTMLElement | undefined)?.focus();
  };
  const activeIndex = walked === undefined || current < 0 ? undefined : current;
  const listProps = {
    role: 'listbox',
    tabIndex: 0,
    'aria-multiselectable': multiselect || undefined,
    'aria-activedescendant': current < 0 ? undefined : idOf(current),
    onKeyDown,
  };
  // Fields keep what bubbles to themselves.
  const searchProps = { onKeyDownCapture: enter };
  return { listProps: listProps as ViewProps, searchProps: searchProps as ViewProps, getRowId: idOf, activeIndex };
}
