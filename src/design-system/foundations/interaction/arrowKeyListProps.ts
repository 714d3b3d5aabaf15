import { type ViewProps } from 'react-native';

/** Empty on phones, which have no arrow keys. */
export const arrowKeyListProps: ViewProps = {};
