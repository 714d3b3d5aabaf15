import { View } from 'react-native';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { type InstrumentsHeaderProps } from './InstrumentsHeader';
import { useVintageHeaderHeight } from './useVintageHeaderHeight';

type Props = Pick<InstrumentsHeaderProps, 'onInfoPress' | 'onSearchPress'> & { isSearchVisible?: boolean };

const VintageAccountHeader = lazyScreen(async () => (await import('./VintageAccountHeader')).VintageAccountHeader);

/** Above the tabs in the older design. Its room is there before it is loaded. */
export const VintageHeaderAdapter = ({ onInfoPress, onSearchPress, isSearchVisible }: Props) => (
  <View style={{ height: useVintageHeaderHeight(), zIndex: 1 }}>
    <VintageAccountHeader onInfoPress={onInfoPress} onSearchPress={onSearchPress} isSearchVisible={isSearchVisible} />
  </View>
);
