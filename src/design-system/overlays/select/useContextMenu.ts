import { useContext, useEffect, useEffectEvent } from 'react';
import { SelectContext, type ContextMenuProps } from './SelectContext';

/**
 * Displays a menu with custom content in the nearest `SelectProvider` while `isOpen` is true. Property changes don't
 * affect an open menu, so dynamic content needs its own state.
 */
export function useContextMenu(props: ContextMenuProps): void {
  const { open, close } = useContext(SelectContext);
  const { isOpen } = props;
  const show = useEffectEvent(() => open?.(props));
  useEffect(() => {
    if (!isOpen) return undefined;
    const id = show();
    return () => {
      if (id !== undefined) close?.(id);
    };
  }, [isOpen, close]);
}
