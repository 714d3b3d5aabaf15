import { type ViewProps } from 'react-native';

/** Phones don't need any props, because only browsers support keyboard navigation between rows. */
export const getRowDataProps = (_id: string): ViewProps => ({});
