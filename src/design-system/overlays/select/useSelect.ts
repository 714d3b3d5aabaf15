import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { SelectContext, type SelectProps } from './SelectContext';
import { isSameSelection } from './selectStore';

/** Keeps an option list open in the nearest `SelectProvider` while `isOpen` is set. */
export function useSelect(props: SelectProps): void {
  const { open, close, update } = useContext(SelectContext);
  const openEntry = useRef<{ id: number; props: SelectProps }>(undefined);
  const { isOpen } = props;

  const show = useEffectEvent(() => {
    if (open) openEntry.current = { id: open(props), props };
  });
  useEffect(() => {
    if (!isOpen) return undefined;
    show();
    return () => {
      const entry = openEntry.current;
      openEntry.current = undefined;
      if (entry) close?.(entry.id);
    };
  }, [isOpen, close]);

  // The open list follows its owner: its choice, its options and what it does with a press.
  useEffect(() => {
    const entry = openEntry.current;
    if (!entry || areSelectPropsEqual(entry.props, props)) return;
    openEntry.current = { ...entry, props };
    update?.(entry.id, props);
  });
}

function areSelectPropsEqual(before: SelectProps, now: SelectProps) {
  const names = Object.keys({ ...before, ...now }) as (keyof SelectProps)[];
  return names.every((name) =>
    name === 'value' ? isSameSelection(before.value, now.value) : Object.is(before[name], now[name]),
  );
}
