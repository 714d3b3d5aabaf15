import { Platform } from 'react-native';

/** Returns the style in browsers and undefined on phones. */
export const getWebStyles = <Style>(style: Style) => (Platform.OS === 'web' ? style : undefined);
export const getNativeStyles = <Style>(style: Style) => (Platform.OS === 'web' ? undefined : style);
