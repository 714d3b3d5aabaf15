import { type RefObject, useEffect, useState } from 'react';
import { type HostInstance, Keyboard, type ScrollView, TextInput } from 'react-native';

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
type Scrolled = ScrollView & { getInnerViewRef: () => HostInstance | null };

/** What belongs to a field and stands below it. */
const BELOW_FIELD = 32;

/**
 * Scrolls until the field with the cursor can be seen, when the keyboard has taken room from its scroll view. Android
 * does that by itself; on iPhones a scroll view only would if it made the room, too.
 */
export function useFieldInSight(scrollView: RefObject<ScrollView | null>) {
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () => {
      const view = scrollView.current as Scrolled | null;
      const field = TextInput.State.currentlyFocusedInput();
      field?.measureInWindow((_fieldLeft, fieldTop, _fieldWidth, fieldHeight) =>
        view?.getInnerViewRef()?.measureInWindow((_contentLeft, contentTop) =>
          view.getNativeScrollRef()?.measureInWindow((_left, top, _width, height) => {
            const hidden = fieldTop + fieldHeight + BELOW_FIELD - (top + height);
            if (hidden > 0) view.scrollTo({ y: top - contentTop + hidden, animated: true });
          }),
        ),
      );
    });
    return () => subscription.remove();
  }, [scrollView]);
}
