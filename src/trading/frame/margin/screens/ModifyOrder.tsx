import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useFlag } from '../../../data/flags/useFlag';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { contents } from '../../navigation/contents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useModalHandler } from '../../sheets/useModalHandler';
import { OrderScreen } from '../../navigation/OrderScreen';
import { useWayBack } from './useWayBack';

const nothing = () => undefined;

/** The screen that changes a pending order. */
export const ModifyOrder = withSafeArea(
  ({ navigation, route: { params } }: NativeStackScreenProps<MarginStackParamList, 'ModifyOrder'>) => {
    const sheets = useModalHandler({ navigation });
    const Screen = useFlag('restModifyOrder') ? contents.ModifyOrder : contents.LegacyModifyOrder;
    return (
      <OrderScreen>
        <Screen
          orderId={params.orderId}
          onNavigationGoBack={useWayBack(params.popBack, 'PendingOrders')}
          onDisplayConfirmationModal={sheets.handleDisplayConfirmationModal}
          onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
          onDisplayPendingOrderCancelConfirmationModal={sheets.handleDisplayPendingOrderCancelConfirmationModal}
          onDisplayExpirySelectorModal={sheets.handleDisplayVintageExpirySelector}
          onDisplayInstrumentInfoModal={sheets.handleDisplayInstrumentInfoModal}
          onCloseOrderConfirmation={nothing}
          onCloseOrderFinish={nothing}
        />
      </OrderScreen>
    );
  },
);
