import { Platform, type ViewStyle } from 'react-native';

/** In browsers, background colours change with a 150 ms transition. On phones, they change immediately. */
export const colorTransition: ViewStyle | undefined = Platform.select({
  web: {
    transitionProperty: 'background-color',
    transitionDuration: '150ms',
    transitionTimingFunction: 'linear',
  } as ViewStyle,
});
