import { type ViewProps } from 'react-native';

const properties = { 'aria-hidden': true, inert: true } as ViewProps;

/** For content that is clipped away but still drawn: neither keyboard nor screen reader nor touch gets to it. */
export const getInertProps = (isHidden: boolean): ViewProps | undefined => (isHidden ? properties : undefined);
