import { useEffect, useState } from 'react';
import { type HostInstance, Keyboard, Platform, type ScrollView, TextInput } from 'react-native';

/** Whether the on-screen keyboard is open. Always false in browsers, which don't report this. */
export function useIsKeyboardOpen(): boolean {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setIsOpen(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsOpen(false)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return isOpen;
}

/** All scroll views have `getInnerViewRef`, but React Native's types don't include it. */
type ScrollViewWithInnerRef = ScrollView & { getInnerViewRef: () => HostInstance | null };

/** Space above and below a field for its label and its messages, in pixels. */
const FIELD_MARGIN = 32;

/**
 * Scrolls to the focused field after the scroll view has shrunk, for example because the keyboard has opened. Browsers
 * do this themselves.
 */
export function scrollToFocusedField(scrollView: ScrollView | null) {
  if (Platform.OS === 'web') return;
  const view = scrollView as ScrollViewWithInnerRef | null;
  TextInput.State.currentlyFocusedInput()?.measureInWindow((_fieldLeft, fieldTop, _fieldWidth, fieldHeight) =>
    view?.getInnerViewRef()?.measureInWindow((_contentLeft, contentTop) =>
      view.getNativeScrollRef()?.measureInWindow((_left, top, _width, height) => {
        const below = fieldTop + fieldHeight + FIELD_MARGIN - (top + height);
        const above = top + FIELD_MARGIN - fieldTop;
        const scrollDistance = below > 0 ? below : above > 0 ? -above : 0;
        if (scrollDistance) view.scrollTo({ y: Math.max(top - contentTop + scrollDistance, 0), animated: true });
      }),
    ),
  );
}
