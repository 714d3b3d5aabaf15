import { type ViewProps } from 'react-native';

const properties = { 'aria-hidden': true, inert: true } as ViewProps;

/**
 * Returns properties that hide clipped but still rendered content from screen readers. In browsers, the content also
 * can't be focused or pressed.
 */
export const getInertProps = (isHidden: boolean): ViewProps | undefined => (isHidden ? properties : undefined);
