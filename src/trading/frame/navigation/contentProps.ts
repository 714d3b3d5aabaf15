import { type AvailableAssetClasses } from '../../data/enumerations/assetClasses';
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
  onDisplayOrderErrorModal: Open<{ message: string }>;
  onDisplayConfirmationModal: Open<never>;
  onDisplayExpirySelectorModal: Open<never>;
  onDisplayCandleIntervalSelectorModal: Open<never>;
  onDisplayInstrumentInfoModal: Open<{ symbol: string }>;
  onModifyTradePress?: (tradeId: string) => void;
  onReduceTradePress?: (tradeId: string) => void;
  onDisplayMarginRequiredInfoModal?: () => void;
};

export type ModifyOrderProps = {
  orderId: string;
  onNavigationGoBack: () => void;
  onDisplayConfirmationModal: Open<never>;
  onDisplayOrderErrorModal: Open<{ message: string }>;
  onDisplayPendingOrderCancelConfirmationModal: Open<never>;
  onDisplayExpirySelectorModal: Open<never>;
  onDisplayInstrumentInfoModal: Open<{ symbol: string }>;
  onCloseOrderConfirmation: () => void;
  onCloseOrderFinish: () => void;
};

export type ModifyTradeProps = {
  tradeId: string;
  onNavigationGoBack: () => void;
  onDisplayConfirmationModal: Open<never>;
  onDisplayOrderErrorModal: Open<{ message: string }>;
  onDisplayTradeCloseConfirmationModal: Open<never>;
  onDisplayInstrumentInfoModal: Open<{ symbol: string }>;
};

export type ReduceTradeProps = {
  tradeId: string;
  onNavigationGoBack: () => void;
  /** The close or the reduction has been answered. */
  onTradeCloseFinish: () => void;
  onDisplayOrderErrorModal: Open<{ message: string }>;
  onDisplayTradeCloseConfirmationModal: Open<never>;
  onDisplayTradeReduceConfirmationModal: Open<never>;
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
  onDisplayPendingOrderCancelConfirmationModal: Open<never>;
  /** The cancellation has been answered: its sheet closes, if it is still there. */
  onCancelPendingOrderFinish: () => void;
  onDisplayOrderErrorModal: Open<{ message: string }>;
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
