import * as ReactNative from 'react-native';
import { type Text, type View } from 'react-native';

// Native views without the per-render overhead of React Native's `View` and `Text`. Use them only for content that
// re-renders on every price tick, because these unstable exports may change in any version.
const { unstable_NativeView, unstable_NativeText } = ReactNative as unknown as {
  unstable_NativeView: typeof View;
  unstable_NativeText: typeof Text;
};

export const NativeView = unstable_NativeView;
export const NativeText = unstable_NativeText;
