/*
 * Connects the screen for changing a pending order to navigation and to the modal sheets. A flag
 * chooses between two implementations that receive the same props.
 */
import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useFlag } from '../../../data/flags/useFlag';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { screenComponents } from '../../navigation/screenComponents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useModalHandler } from '../../sheets/useModalHandler';
import { OrderScreenLayout } from '../../navigation/OrderScreenLayout';
import { useGoBackOrToPortfolio } from './useGoBackOrToPortfolio';

/**
 * Fills the two close callbacks that the screen expects but that need no action here.
 */
const noop = () => undefined;

export const ModifyOrder = withSafeArea(
  ({ navigation, route: { params } }: NativeStackScreenProps<MarginStackParamList, 'ModifyOrder'>) => {
    const sheets = useModalHandler({ navigation });
    // Both variants must accept the props below. If the flag changed while the screen was open,
    // React would mount the other component afresh and its local state would be lost.
    const Screen = useFlag('restModifyOrder') ? screenComponents.ModifyOrder : screenComponents.LegacyModifyOrder;
    // `useGoBackOrToPortfolio` is a hook called within the JSX, so this part must not become
    // conditional. Without `popBack`, going back leads to the pending orders list.
    return (
      <OrderScreenLayout>
        <Screen
          orderId={params.orderId}
          onNavigationGoBack={useGoBackOrToPortfolio(params.popBack, 'PendingOrders')}
          onDisplayConfirmationModal={sheets.handleDisplayConfirmationModal}
          onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
          onDisplayPendingOrderCancelConfirmationModal={sheets.handleDisplayPendingOrderCancelConfirmationModal}
          onDisplayExpirySelectorModal={sheets.handleDisplayVintageExpirySelector}
          onDisplayInstrumentInfoModal={sheets.handleDisplayInstrumentInfoModal}
          onCloseOrderConfirmation={noop}
          onCloseOrderFinish={noop}
        />
      </OrderScreenLayout>
    );
  },
);
