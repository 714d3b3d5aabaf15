import { useRef } from 'react';
import { type HostInstance, type LayoutChangeEvent, Platform, type ScrollView, TextInput } from 'react-native';
import { GridBasis } from '~/design-system/funding';

const LABEL_HEIGHT = 5 * GridBasis;

/** Browsers and native platforms expose the focused field through different methods. */
const getFocusedField = () =>
  Platform.OS === 'web'
    ? (TextInput.State.currentlyFocusedField() as unknown as HostInstance | null)
    : TextInput.State.currentlyFocusedInput();

/** `getInnerViewRef` is missing from the scroll view's types. */
type ScrollViewWithInnerRef = ScrollView & { getInnerViewRef: () => HostInstance | null };

/** Scrolls down to content added at the end, but keeps the focused field visible. */
export function useScrollToNewContent(viewHeight: number) {
  const scrollView = useRef<ScrollView>(null);
  const follow = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const view = scrollView.current as ScrollViewWithInnerRef | null;
    const end = layout.y + layout.height - viewHeight;
    if (!view || end <= 0) return;
    const scrollTo = (y: number) => view.scrollTo({ y: Math.max(y, 0), animated: true });
    const field = getFocusedField();
    const content = view.getInnerViewRef();
    if (field && content)
      field.measureLayout(
        content,
        // The sticky banner covers the top of the content, so its height is subtracted.
        (_left, top) => scrollTo(Math.min(end, top - layout.y - LABEL_HEIGHT)),
        () => scrollTo(end),
      );
    else scrollTo(end);
  };
  return { scrollView, follow };
}
