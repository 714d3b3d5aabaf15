import { useContext, useEffect, useEffectEvent } from 'react';
import { SelectContext, type ContextMenuProps } from './SelectContext';

/**
 * Keeps a menu with free content open in the nearest `SelectProvider` while `isOpen` is set.
 * It keeps what it was opened with: content that changes holds its own state.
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
