import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { type View } from 'react-native';
import { getFocusTarget, setFocusFallback } from '~/platform/focus';

const focusableSelector = 'a[href], button, input, select, textarea, [tabindex]';
const isFocusable = (element: HTMLElement) =>
  element.tabIndex >= 0 &&
  !element.matches(':disabled, [aria-disabled="true"], [inert] *') &&
  element.getClientRects().length > 0;

/** Elements of the open overlays, topmost last. */
const openFocusTraps: HTMLElement[] = [];

/**
 * Traps keyboard focus in an overlay while it is open, and then restores focus to the previously focused element. Focus
 * starts at the first element that matches `initialFocusSelector`, otherwise at the overlay itself.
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
    // Focus is lost if the user presses outside the overlay, or presses a button that is then removed. The next press
    // of the Tab key returns focus to the overlay.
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
    // If another overlay is opened from this one and closes after it, focus also returns to the element that was
    // focused before this overlay opened.
    setFocusFallback(from, element);
    const restoreFocus = () => {
      const focused = document.activeElement;
      if (focused === document.body || element.contains(focused)) getFocusTarget(from).focus({ preventScroll: true });
    };
    // Restores focus while React is still updating the page, because React doesn't report focus events during that
    // time. Otherwise, a field that opens its list on focus would open it again.
    if (focusOrigin.isOpen) return restoreFocus;
    // If the overlay stays visible while closing, React has moved focus back into it, so focus has to be moved out
    // again.
    restoreFocus();
    return undefined;
  }, [focusOrigin]);

  return scope;
}
