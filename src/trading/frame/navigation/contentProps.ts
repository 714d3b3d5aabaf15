import { type ComponentProps } from 'react';
import { type AvailableAssetClasses } from '../../data/enumerations/assetClasses';
import { type DisplayConfirmation, type DisplayOrderError } from '../../order-entry/actions/OrderConfirmationParams';
import { type DisplayExpirySelector } from '../../order-entry/controls/expiry/OrderExpirySelector';
import { type CandleIntervalSelector } from '../../order-entry/sheets/CandleIntervalSelector';
import { type StatType } from '../../portfolio/headers/StatType';
import { type Side } from '~/design-system';

// What the frame hands to the screens, lists and headers that the other packages build.

type Open<Props = object> = (props: Props) => void;

export type OpenTicket = (id: string, name: string, side?: Side) => void;

/** A list of instruments; a press on a row opens the ticket. */
export type InstrumentListProps = { onInstrumentRatePress: OpenTicket };
export type AssetClassListProps = InstrumentListProps & { assetClass: string; isFocused: boolean };

export type TicketProps = {
  symbol: string;
  name: string;
  side?: Side;
  onDisplayFullScreenChart: () => void;
  onNavigationGoBack: () => void;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
  onDisplayCandleIntervalSelectorModal: Open<Omit<ComponentProps<typeof CandleIntervalSelector>, 'onModalClose'>>;
  onDisplayInstrumentInfoModal: Open<{ symbol: string }>;
  onModifyTradePress?: (tradeId: string) => void;
  onReduceTradePress?: (tradeId: string) => void;
  onDisplayMarginRequiredInfoModal?: () => void;
};

export type ModifyOrderProps = {
  orderId: string;
  onNavigationGoBack: () => void;
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayPendingOrderCancelConfirmationModal: DisplayConfirmation;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
  onDisplayInstrumentInfoModal: Open<{ symbol: string }>;
  onCloseOrderConfirmation: () => void;
  onCloseOrderFinish: () => void;
};

export type ModifyTradeProps = {
  tradeId: string;
  onNavigationGoBack: () => void;
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayTradeCloseConfirmationModal: DisplayConfirmation;
  onDisplayInstrumentInfoModal: Open<{ symbol: string }>;
};

export type FullScreenChartProps = {
  symbol: string;
  onNavigationGoBack: () => void;
  onDisplayInstrumentInfoModal: Open<{ symbol: string }>;
};

/** A list of the portfolio; the action of its empty state leads to the instruments. */
export type PortfolioListProps = { onEmptyStatePress: () => void };
export type OpenTradesProps = PortfolioListProps & {
  onModifyTradePress: (tradeId: string) => void;
  onReduceTradePress: (tradeId: string) => void;
};
export type PendingOrdersProps = PortfolioListProps & {
  onModifyOrderPress: (orderId: string) => void;
  onDisplayPendingOrderCancelConfirmationModal: DisplayConfirmation;
  /** The cancellation has been answered: its sheet closes, if it is still there. */
  onCancelPendingOrderFinish: () => void;
  onDisplayOrderErrorModal: DisplayOrderError;
};

export type SearchProps = { onNavigationGoBack: () => void; navigateToTicketScreen: OpenTicket };
export type WatchlistSelectorProps = {
  /** Called while the rows are drawn; gives what a press on the row does. */
  onItemPress: (key: AvailableAssetClasses) => () => void;
  onShareCfdsSelectorPress: () => void;
};
export type ShareCfdsSelectorProps = Pick<WatchlistSelectorProps, 'onItemPress'>;
/** A header above the tabs of the home. */
export type HeaderProps = { onInfoPress: () => void; onStatLongPress: (statType: StatType) => void };
/** Without one of the actions the header has no button for it: a disabled account has none of them. */
export type InstrumentsHeaderProps = HeaderProps & {
  isSearchVisible: boolean;
  onSearchPress?: () => void;
  onEditPress?: () => void;
  onNotificationsPress?: () => void;
};

export type AccountsListProps = { closeDrawer?: () => void; skipUpdates?: boolean };
