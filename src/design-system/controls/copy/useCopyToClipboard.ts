import { useEffect, useRef, useState } from 'react';
import { copyText } from '~/platform/clipboard';
import { type Cancel, runAfter } from '~/platform/clock';

/** Copies a text; `isCopied` holds for a while after the clipboard took it. */
export function useCopyToClipboard(text: string, confirmationMs = 1000) {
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
    if (!isTaken || !endings.current) return;
    setIsCopied(true);
    endings.current.add(runAfter(confirmationMs, () => setIsCopied(false)));
  };
  return { isCopied, copy: () => void copy() };
}
