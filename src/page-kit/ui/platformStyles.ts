import { Platform } from 'react-native';

/** Styles that only one kind of engine needs. */
export const getWebStyles = <Style>(style: Style) => (Platform.OS === 'web' ? style : undefined);
export const getNativeStyles = <Style>(style: Style) => (Platform.OS === 'web' ? undefined : style);
