import { type ViewProps } from 'react-native';

/** Phones have no arrow keys for moving between rows. */
export const arrowKeyListProps: ViewProps = {};
