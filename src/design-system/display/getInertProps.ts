import { type ViewProps } from 'react-native';

const properties = { 'aria-hidden': true, inert: true } as ViewProps;

/** Returns properties that hide clipped but still rendered content from the keyboard, screen readers and touches. */
export const getInertProps = (isHidden: boolean): ViewProps | undefined => (isHidden ? properties : undefined);
