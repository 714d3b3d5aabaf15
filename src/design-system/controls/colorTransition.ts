import { Platform, type ViewStyle } from 'react-native';

/** Browsers fade to a new background colour within 150 ms. Phones change it immediately. */
export const colorTransition: ViewStyle | undefined = Platform.select({
  web: {
    transitionProperty: 'background-color',
    transitionDuration: '150ms',
    transitionTimingFunction: 'linear',
  } as ViewStyle,
});
