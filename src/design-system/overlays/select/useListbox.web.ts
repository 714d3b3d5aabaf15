import { useId, useRef, useState, type KeyboardEvent } from 'react';
import { type ViewProps } from 'react-native';
import { getElapsedTime } from '~/platform/clock';
import { type Listbox, type ListboxProps } from './ListboxProps';

/** Maximum time between two keystrokes in a type-ahead search, in milliseconds. */
const TYPING_TIMEOUT_MS = 700;

/** From the search field, the arrow keys jump to the first or last row. */
const searchFieldKeys: Partial<Record<string, string>> = { ArrowDown: 'Home', ArrowUp: 'End' };

/**
 * Adds keyboard navigation to a list. Arrow keys, Home, End and type-ahead move to a row, Enter and Space select it.
 */
export function useListbox<Row>({
  list,
  rows,
  getOption,
  selectedIndex,
  multiselect,
  onSelect,
}: ListboxProps<Row>): Listbox {
  const id = useId();
  const [keyboardIndex, setKeyboardIndex] = useState<number>();
  const typeahead = useRef({ text: '', typedAt: 0 });
  const count = rows.length;
  const current = keyboardIndex !== undefined && keyboardIndex < count ? keyboardIndex : selectedIndex;

  const getRowId = (index: number) => `${id}${index}`;
  const getOptionAt = (index: number) => (rows[index] === undefined ? undefined : getOption(rows[index]));
  const isSelectable = (index: number) => !!getOptionAt(index) && !getOptionAt(index)?.disabled;
  const scrollToRow = (index: number) => {
    const renderedRow = document.getElementById(getRowId(index));
    if (renderedRow) renderedRow.scrollIntoView({ block: 'nearest' });
    else list.current?.scrollToIndex({ index, animated: false, viewPosition: 0.5 });
  };

  const findRow = (from: number, step: 1 | -1, matches = isSelectable) => {
    for (let index = from; index >= 0 && index < count; index += step) if (matches(index)) return index;
    return undefined;
  };
  const findRowByTypedText = (letter: string) => {
    const { text, typedAt } = typeahead.current;
    const prefix = (getElapsedTime() - typedAt < TYPING_TIMEOUT_MS ? text : '') + letter.toLowerCase();
    typeahead.current = { text: prefix, typedAt: getElapsedTime() };
    const matches = (index: number) =>
      isSelectable(index) && !!getOptionAt(index)?.label.toLowerCase().startsWith(prefix);
    // Pressing the same letter again after a pause moves to the next row that starts with it.
    return findRow(prefix.length === 1 ? current + 1 : Math.max(current, 0), 1, matches) ?? findRow(0, 1, matches);
  };
  const getTargetRow = (key: string) => {
    if (key === 'ArrowDown') return findRow(current + 1, 1);
    if (key === 'ArrowUp') return findRow(current < 0 ? count - 1 : current - 1, -1);
    if (key === 'Home') return findRow(0, 1);
    if (key === 'End') return findRow(count - 1, -1);
    return key.length === 1 ? findRowByTypedText(key) : undefined;
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // Fields inside the list handle their own keys.
    if (event.target instanceof HTMLInputElement) return;
    if (event.ctrlKey || event.metaKey || event.altKey || event.key === 'Tab') return;
    const isTyping = event.key === ' ' && getElapsedTime() - typeahead.current.typedAt < TYPING_TIMEOUT_MS;
    if (event.key === 'Enter' || (event.key === ' ' && !isTyping)) {
      event.preventDefault();
      const row = rows[current];
      if (row !== undefined && isSelectable(current)) onSelect(row);
      return;
    }
    const next = getTargetRow(event.key);
    if (next === undefined) return;
    event.preventDefault();
    setKeyboardIndex(next);
    scrollToRow(next);
  };
  const handleSearchKeyDown = (event: KeyboardEvent) => {
    const next = getTargetRow(searchFieldKeys[event.key] ?? '');
    if (next === undefined) return;
    event.preventDefault();
    setKeyboardIndex(next);
    scrollToRow(next);
    (list.current?.getScrollableNode() as HTMLElement | undefined)?.focus();
  };
  const activeIndex = keyboardIndex === undefined || current < 0 ? undefined : current;
  const listProps = {
    role: 'listbox',
    tabIndex: 0,
    'aria-multiselectable': multiselect || undefined,
    'aria-activedescendant': current < 0 ? undefined : getRowId(current),
    onKeyDown,
  };
  // Uses the capture phase, because fields stop the event's propagation.
  const searchProps = { onKeyDownCapture: handleSearchKeyDown };
  return { listProps: listProps as ViewProps, searchProps: searchProps as ViewProps, getRowId, activeIndex };
}
