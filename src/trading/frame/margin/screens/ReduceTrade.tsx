/*
 * Connects the screen for closing or reducing a trade to navigation and to the modal sheets.
 * Cancelling and finishing take the same way out.
 */
import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { screenComponents } from '../../navigation/screenComponents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useModalHandler } from '../../sheets/useModalHandler';
import { OrderScreenLayout } from '../../navigation/OrderScreenLayout';
import { useGoBackOrToPortfolio } from './useGoBackOrToPortfolio';

/** Lets the user close all or part of an open trade. */
export const ReduceTrade = withSafeArea(
  ({ navigation, route: { params } }: NativeStackScreenProps<MarginStackParamList, 'ReduceTrade'>) => {
    const sheets = useModalHandler({ navigation });
    // Opened from the ticket, `popBack` is true and the ticket reappears. Without it, the
    // portfolio opens at the open trades list.
    const goBack = useGoBackOrToPortfolio(params.popBack, 'OpenTrades');
    // `goBack` is passed twice, so a finished close leaves the screen just as the back action
    // does. Closing in full and reducing have separate confirmation sheets, while errors share
    // one.
    return (
      <OrderScreenLayout>
        <screenComponents.ReduceTrade
          tradeId={params.tradeId}
          onNavigationGoBack={goBack}
          onTradeCloseFinish={goBack}
          onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
          onDisplayTradeCloseConfirmationModal={sheets.handleDisplayTradeCloseConfirmationModal}
          onDisplayTradeReduceConfirmationModal={sheets.handleDisplayTradeReduceConfirmationModal}
          onDisplayInstrumentInfoModal={sheets.handleDisplayInstrumentInfoModal}
        />
      </OrderScreenLayout>
    );
  },
);
