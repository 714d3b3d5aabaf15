import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';

type Props = {
  symbol: string;
  name: string;
  onNavigationGoBack: () => void;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** Ticket header. Visible even while the ticket is loading, so that the user can always leave. */
export const TicketHeader = ({ symbol, name, onNavigationGoBack, onDisplayInstrumentInfoModal }: Props) => (
  <TradeDirectionHeader
    instrumentDisplayName={formatLongName(name)}
    isTradeable={useIsMarketOpen(symbol)}
    symbol={symbol}
    onCancelPress={onNavigationGoBack}
    openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
  />
);
