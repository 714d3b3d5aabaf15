import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { contents } from '../../navigation/contents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useModalHandler } from '../../sheets/useModalHandler';
import { OrderScreen } from '../../navigation/OrderScreen';
import { useWayBack } from './useWayBack';

/** The screen that closes an open trade in part or whole. */
export const ReduceTrade = withSafeArea(
  ({ navigation, route: { params } }: NativeStackScreenProps<MarginStackParamList, 'ReduceTrade'>) => {
    const sheets = useModalHandler({ navigation });
    const leave = useWayBack(params.popBack, 'OpenTrades');
    return (
      <OrderScreen>
        <contents.ReduceTrade
          tradeId={params.tradeId}
          onNavigationGoBack={leave}
          onTradeCloseFinish={leave}
          onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
          onDisplayTradeCloseConfirmationModal={sheets.handleDisplayTradeCloseConfirmationModal}
          onDisplayTradeReduceConfirmationModal={sheets.handleDisplayTradeReduceConfirmationModal}
          onDisplayInstrumentInfoModal={sheets.handleDisplayInstrumentInfoModal}
        />
      </OrderScreen>
    );
  },
);
