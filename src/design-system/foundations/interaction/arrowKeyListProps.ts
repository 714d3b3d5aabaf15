import { type ViewProps } from 'react-native';

/** Phones have no keys that lead from row to row. */
export const arrowKeyListProps: ViewProps = {};
