/*
 * Shows a confirmation only after the clipboard reports success, then ends it with a timer. The
 * cancel functions of these timers lie in a ref that is set only while the component is mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { copyText } from '~/platform/clipboard';
import { after, type Cancel } from '~/platform/clock';

const CONFIRMATION_MS = 1000;

/** Copies a text; `isCopied` holds for a second after the clipboard took it. */
export function useCopied(text: string) {
  const [isCopied, setIsCopied] = useState(false);
  const endings = useRef<Set<Cancel> | undefined>(undefined);
  useEffect(() => {
    const armed = new Set<Cancel>();
    endings.current = armed;
    return () => {
      endings.current = undefined;
      armed.forEach((cancel) => cancel());
    };
  }, []);

  const copy = async () => {
    const isTaken = await copyText(text);
    // Copying may finish after unmounting, when no state may change and no timer may start.
    if (!isTaken || !endings.current) return;
    setIsCopied(true);
    endings.current.add(after(CONFIRMATION_MS, () => setIsCopied(false)));
  };
  return { isCopied, copy: () => void copy() };
}
