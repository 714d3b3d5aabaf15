import { type ViewProps } from 'react-native';

/** Only keyboards in a browser move from row to row. */
export const useArrowKeys = (_rows: readonly { id: string }[]): ViewProps => ({});
export const rowMark = (_id: string): ViewProps => ({});
