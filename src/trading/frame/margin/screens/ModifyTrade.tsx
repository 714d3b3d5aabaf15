/*
 * Connects the screen for changing an open trade to navigation and to the modal sheets, with a
 * flag choosing between two implementations.
 */
import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useFlag } from '../../../data/flags/useFlag';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { screenComponents } from '../../navigation/screenComponents';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';
import { useModalHandler } from '../../sheets/useModalHandler';
import { OrderScreenLayout } from '../../navigation/OrderScreenLayout';
import { useGoBackOrToPortfolio } from './useGoBackOrToPortfolio';

/** Lets the user change an open trade's take profit and stop loss. */
export const ModifyTrade = withSafeArea(
  ({ navigation, route: { params } }: NativeStackScreenProps<MarginStackParamList, 'ModifyTrade'>) => {
    // The sheets open through this screen's own navigation object; the screen itself only receives
    // the handlers.
    const sheets = useModalHandler({ navigation });
    // The two components share one set of props, so a prop added for one has to suit the other as
    // well.
    const Screen = useFlag('restModifyTrade') ? screenComponents.ModifyTrade : screenComponents.LegacyModifyTrade;
    // The way back comes from a hook called in the JSX, so it has to run on every render. With
    // `popBack` the screen beneath reappears, for example the ticket; otherwise the open trades
    // list is shown.
    return (
      <OrderScreenLayout>
        <Screen
          tradeId={params.tradeId}
          onNavigationGoBack={useGoBackOrToPortfolio(params.popBack, 'OpenTrades')}
          onDisplayConfirmationModal={sheets.handleDisplayConfirmationModal}
          onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
          onDisplayTradeCloseConfirmationModal={sheets.handleDisplayTradeCloseConfirmationModal}
          onDisplayInstrumentInfoModal={sheets.handleDisplayInstrumentInfoModal}
        />
      </OrderScreenLayout>
    );
  },
);
