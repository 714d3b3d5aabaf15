import * as ReactNative from 'react-native';
import { type Text, type View } from 'react-native';

// Native views without the work that React Native's `View` and `Text` do on each render. Use them only for content that
// is rendered with every tick, because React Native may change these unstable exports in any version.
const { unstable_NativeView, unstable_NativeText } = ReactNative as unknown as {
  unstable_NativeView: typeof View;
  unstable_NativeText: typeof Text;
};

export const NativeView = unstable_NativeView;
export const NativeText = unstable_NativeText;
