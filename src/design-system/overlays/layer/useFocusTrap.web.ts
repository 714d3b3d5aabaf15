import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { type View } from 'react-native';
import { getFocusTarget, setFocusFallback } from '~/platform/focus';

const focusableSelector = 'a[href], button, input, select, textarea, [tabindex]';
const isFocusable = (element: HTMLElement) =>
  element.tabIndex >= 0 &&
  !element.matches(':disabled, [aria-disabled="true"], [inert] *') &&
  element.getClientRects().length > 0;

/** The topmost last. */
const openFocusTraps: HTMLElement[] = [];

/**
 * Keeps the keyboard's focus inside an overlay while it is open and gives it back to where it came from.
 * The focus starts at the first element that fits the selector `first`, else at the overlay itself.
 */
export function useFocusTrap(initialFocusSelector?: string, isOpen = true): RefObject<View | null> {
  const scope = useRef<View>(null);
  const [focusOrigin, setFocusOrigin] = useState<{ isOpen: boolean; from: Element | null }>({
    isOpen: false,
    from: null,
  });
  if (focusOrigin.isOpen !== isOpen)
    setFocusOrigin({ isOpen, from: isOpen ? document.activeElement : focusOrigin.from });

  useEffect(() => {
    if (!isOpen) return undefined;
    const element = scope.current as unknown as HTMLElement;
    if (!element.contains(document.activeElement)) {
      const start = (initialFocusSelector && element.querySelector<HTMLElement>(initialFocusSelector)) || element;
      start.focus({ preventScroll: true });
    }
    const trapFocus = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || event.defaultPrevented) return;
      const focusableElements = [...element.querySelectorAll<HTMLElement>(focusableSelector)].filter(isFocusable);
      const [from, to] = event.shiftKey
        ? [focusableElements[0], focusableElements.at(-1)]
        : [focusableElements.at(-1), focusableElements[0]];
      if (from && document.activeElement !== from && document.activeElement !== element) return;
      event.preventDefault();
      to?.focus();
    };
    // A press beside the overlay leaves the focus nowhere, and so does a button that goes when it is pressed.
    const restoreFocusInside = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || document.activeElement !== document.body || openFocusTraps.at(-1) !== element) return;
      element.focus({ preventScroll: true });
      if (document.activeElement === element) trapFocus(event);
    };
    openFocusTraps.push(element);
    element.addEventListener('keydown', trapFocus);
    document.addEventListener('keydown', restoreFocusInside);
    return () => {
      openFocusTraps.splice(openFocusTraps.indexOf(element), 1);
      element.removeEventListener('keydown', trapFocus);
      document.removeEventListener('keydown', restoreFocusInside);
    };
  }, [initialFocusSelector, isOpen]);

  useLayoutEffect(() => {
    const element = scope.current as unknown as HTMLElement | null;
    const { from } = focusOrigin;
    if (!element || !(from instanceof HTMLElement)) return undefined;
    // What opens from here, and is closed when this has gone, leads back to the same place.
    setFocusFallback(from, element);
    const restoreFocus = () => {
      const focused = document.activeElement;
      if (focused === document.body || element.contains(focused)) getFocusTarget(from).focus({ preventScroll: true });
    };
    // While React changes the page it reports no focus events: a field that opens its list when it is focused would
    // open it again.
    if (focusOrigin.isOpen) return restoreFocus;
    // An overlay that is still seen while it closes has got the focus back from React.
    restoreFocus();
    return undefined;
  }, [focusOrigin]);

  return scope;
}
