import { View } from 'react-native';
import { late } from '../../screen-kit/navigation/late';
import { type InstrumentsHeaderProps } from './InstrumentsHeader';
import { useBarHeight } from './useBarHeight';

type Props = Pick<InstrumentsHeaderProps, 'onInfoPress' | 'onSearchPress'> & { isSearchVisible?: boolean };

const AccountHeader = late(async () => (await import('./AccountHeader')).AccountHeader);

/** Above the tabs in the older design. Its room is there before it is loaded. */
export const VintageHeaderAdapter = ({ onInfoPress, onSearchPress, isSearchVisible }: Props) => (
  <View style={{ height: useBarHeight(), zIndex: 1 }}>
    <AccountHeader onInfoPress={onInfoPress} onSearchPress={onSearchPress} isSearchVisible={isSearchVisible} />
  </View>
);
