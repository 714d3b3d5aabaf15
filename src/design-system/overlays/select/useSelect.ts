import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { SelectContext, type SelectProps } from './SelectContext';
import { isSameSelection } from './selectStore';

/** Displays an option list in the nearest `SelectProvider` while `isOpen` is true. */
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

  // Updates the open list if the selection, the options or the callbacks have changed.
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
