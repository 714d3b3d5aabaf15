import { Platform, type ViewStyle } from 'react-native';

/** On the web, colours follow the pointer within 150 ms; on phones they change at once. */
export const colorTransition: ViewStyle | undefined = Platform.select({
  web: {
    transitionProperty: 'background-color',
    transitionDuration: '150ms',
    transitionTimingFunction: 'linear',
  } as ViewStyle,
});
