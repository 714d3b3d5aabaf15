import { type ViewProps } from 'react-native';

/** Only keyboards in a browser move from row to row. */
export const getRowDataProps = (_id: string): ViewProps => ({});
