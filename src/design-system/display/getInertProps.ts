import { type ViewProps } from 'react-native';

const properties = { 'aria-hidden': true, inert: true } as ViewProps;

/**
 * Returns properties for content that is clipped but still rendered. They hide it from the keyboard, screen readers and
 * touches.
 */
export const getInertProps = (isHidden: boolean): ViewProps | undefined => (isHidden ? properties : undefined);
