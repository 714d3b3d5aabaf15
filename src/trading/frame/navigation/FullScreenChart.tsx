import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { contents } from './contents';
import { useLeave } from '../../screen-kit/navigation/leaveRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';

export const FullScreenChart = withSafeArea(
  ({ navigation, route }: NativeStackScreenProps<MarginStackParamList, 'FullScreenChart'>) => {
    const { handleDisplayInstrumentInfoModal } = useModalHandler({ navigation });
    return (
      <contents.FullScreenChart
        symbol={route.params.symbol}
        onNavigationGoBack={useLeave()}
        onDisplayInstrumentInfoModal={handleDisplayInstrumentInfoModal}
      />
    );
  },
);
