import { type ViewProps } from 'react-native';

/** Empty on phones, where the system moves focus from row to row. */
export const tabOrderListProps: ViewProps = {};
export const tabOrderRowProps: ViewProps = {};
