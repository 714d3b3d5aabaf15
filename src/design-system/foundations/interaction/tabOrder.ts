import { type ViewProps } from 'react-native';

/** On phones the system leads from row to row. */
export const tabOrder: ViewProps = {};
export const tabRow: ViewProps = {};
