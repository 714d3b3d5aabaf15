/*
 * Connects the full screen chart of one instrument to navigation and to the instrument info sheet.
 */
import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { screenComponents } from './screenComponents';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';

export const FullScreenChart = withSafeArea(
  ({ navigation, route }: NativeStackScreenProps<MarginStackParamList, 'FullScreenChart'>) => {
    // The info sheet is the only one the chart can open, so no other handler is taken.
    const { handleDisplayInstrumentInfoModal } = useModalHandler({ navigation });
    // Closing removes this screen alone and names no destination, so the screen beneath reappears.
    return (
      <screenComponents.FullScreenChart
        symbol={route.params.symbol}
        onNavigationGoBack={useCloseScreen()}
        onDisplayInstrumentInfoModal={handleDisplayInstrumentInfoModal}
      />
    );
  },
);
