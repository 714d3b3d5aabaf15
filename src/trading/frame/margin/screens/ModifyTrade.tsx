import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useFlag } from '../../../data/flags/useFlag';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { contents } from '../../navigation/contents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useModalHandler } from '../../sheets/useModalHandler';
import { OrderScreen } from '../../navigation/OrderScreen';
import { useWayBack } from './useWayBack';

/** The screen that changes the levels of an open trade. */
export const ModifyTrade = withSafeArea(
  ({ navigation, route: { params } }: NativeStackScreenProps<MarginStackParamList, 'ModifyTrade'>) => {
    const sheets = useModalHandler({ navigation });
    const Screen = useFlag('restModifyTrade') ? contents.ModifyTrade : contents.LegacyModifyTrade;
    return (
      <OrderScreen>
        <Screen
          tradeId={params.tradeId}
          onNavigationGoBack={useWayBack(params.popBack, 'OpenTrades')}
          onDisplayConfirmationModal={sheets.handleDisplayConfirmationModal}
          onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
          onDisplayTradeCloseConfirmationModal={sheets.handleDisplayTradeCloseConfirmationModal}
          onDisplayInstrumentInfoModal={sheets.handleDisplayInstrumentInfoModal}
        />
      </OrderScreen>
    );
  },
);
