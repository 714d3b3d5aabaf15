import * as ReactNative from 'react-native';
import { type Text, type View } from 'react-native';

// The views of a phone without what React Native's own `View` and `Text` do around them each time they are drawn. For
// what is drawn with every tick alone: React Native may change them with any version, and names them so.
const { unstable_NativeView, unstable_NativeText } = ReactNative as unknown as {
  unstable_NativeView: typeof View;
  unstable_NativeText: typeof Text;
};

export const NativeView = unstable_NativeView;
export const NativeText = unstable_NativeText;
