import { type ViewProps } from 'react-native';

/** On phones, the system moves the focus from row to row. */
export const tabOrderListProps: ViewProps = {};
export const tabOrderRowProps: ViewProps = {};
