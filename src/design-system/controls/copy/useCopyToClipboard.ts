/*
 * Waits for the clipboard, turns `isCopied` on if that succeeded, and turns it off again by timer.
 * The effect owns the set of cancel functions, so unmounting stops resets that are still pending.
 */
import { useEffect, useRef, useState } from 'react';
import { copyText } from '~/platform/clipboard';
import { type Cancel, runAfter } from '~/platform/clock';

/** Copies text to the clipboard. After a successful copy, `isCopied` is true for `confirmationMs`. */
export function useCopyToClipboard(text: string, confirmationMs = 1000) {
  const [isCopied, setIsCopied] = useState(false);
  const pendingResets = useRef<Set<Cancel> | undefined>(undefined);
  useEffect(() => {
    const resets = new Set<Cancel>();
    pendingResets.current = resets;
    return () => {
      pendingResets.current = undefined;
      resets.forEach((cancel) => cancel());
    };
  }, []);

  const copy = async () => {
    const wasCopied = await copyText(text);
    // An undefined ref means that the component was unmounted while the text was being copied.
    if (!wasCopied || !pendingResets.current) return;
    setIsCopied(true);
    pendingResets.current.add(runAfter(confirmationMs, () => setIsCopied(false)));
  };
  return { isCopied, copy: () => void copy() };
}
