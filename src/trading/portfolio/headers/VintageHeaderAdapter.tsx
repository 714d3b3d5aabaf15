/*
 * Loads the older header on demand inside a container of fixed height. VintageHeaderComponent
 * takes its height from the same hook, so the content below doesn't move when the loaded header
 * appears.
 */
import { View } from 'react-native';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { type InstrumentsHeaderProps } from './InstrumentsHeader';
import { useVintageHeaderHeight } from './useVintageHeaderHeight';

type Props = Pick<InstrumentsHeaderProps, 'onInfoPress' | 'onSearchPress'> & { isSearchVisible?: boolean };

/**
 * Created once at module level. Creating it during rendering would give a new component type each
 * time and remount the header.
 */
const VintageAccountHeader = lazyScreen(async () => (await import('./VintageAccountHeader')).VintageAccountHeader);

/** Header in the older design. Reserves its space while the code is loading. */
export const VintageHeaderAdapter = ({ onInfoPress, onSearchPress, isSearchVisible }: Props) => (
  <View style={{ height: useVintageHeaderHeight(), zIndex: 1 }}>
    <VintageAccountHeader onInfoPress={onInfoPress} onSearchPress={onSearchPress} isSearchVisible={isSearchVisible} />
  </View>
);
