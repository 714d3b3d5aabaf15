import { useEffect, useState } from 'react';
import { type HostInstance, Keyboard, Platform, type ScrollView, TextInput } from 'react-native';

/** Whether the device's keyboard covers a part of the screen; a browser never tells. */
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

/** Every scroll view has it, though its type doesn't say so. */
type ScrollViewWithInnerRef = ScrollView & { getInnerViewRef: () => HostInstance | null };

/** What belongs to a field and stands above and below it. */
const FIELD_MARGIN = 32;

/**
 * Scrolls until the field with the cursor can be seen: for a scroll view that has become lower, as it does above the
 * keyboard. A browser does that by itself.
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
