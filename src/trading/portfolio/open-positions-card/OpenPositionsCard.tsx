import { Fragment, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { Checkbox, Divider, DividerType, GridBasis, useLocale, useScrollContext } from '~/design-system';
import { type Cancel, runAfter } from '~/platform/clock';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { Trade } from '../open-trades/Trade';
import { type OpenPositionsInstrument } from './OpenPositionsInstrument';
import { ANIMATION_DURATION_MS, CollapsibleHeightContent } from './CollapsibleHeightContent';
import { OpenPositionsFrame } from './OpenPositionsFrame';
import { OpenPositionsSummary } from './OpenPositionsSummary';

/** Store for the selected trade, created by the component that renders the card. */
export type OpenPositionsSelection = StoreApi<{ selectedPositionId?: string }>;

type Props = {
  /** Currency of the account. */
  currency: string;
  /** Open trades of a single instrument. */
  openPositions: PortfolioTradeRow[];
  instrumentDetails: OpenPositionsInstrument;
  /** If omitted, trades can't be selected. */
  openPositionsSelection$?: OpenPositionsSelection;
};

/** All scroll views have this method, but it is missing from their type. */
type ScrollViewWithInnerView = { getInnerViewRef: () => View | null };

const MAX_TRADE_HEIGHT = 398;
const emptySelection$: OpenPositionsSelection = createStore(() => ({}));

/** Card with the total profit of an instrument's open trades. Expands to show the individual trades. */
export function OpenPositionsCard({ currency, openPositions, instrumentDetails, openPositionsSelection$ }: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  const card = useRef<View>(null);
  const scroll = useScrollContext();
  const cancelScroll = useRef<Cancel>(undefined);

  const toggle = () => {
    setIsExpanded(!isExpanded);
    // Cancels the scroll that was scheduled when the card expanded. Otherwise, it could move the page while the user
    // presses something else.
    cancelScroll.current?.();
    if (isExpanded) {
      openPositionsSelection$?.setState({ selectedPositionId: undefined });
      return;
    }
    const content = (scroll.scrollRef.current as unknown as ScrollViewWithInnerView | null)?.getInnerViewRef();
    if (!content) return;
    card.current?.measureLayout(content, (_x, y) => {
      cancelScroll.current = runAfter(ANIMATION_DURATION_MS, () => scroll.scrollToY(y));
    });
  };

  if (openPositions.length === 0) return null;
  return (
    <OpenPositionsFrame ref={card}>
      <OpenPositionsSummary
        name={instrumentDetails.name}
        currency={currency}
        openPositions={openPositions}
        instrumentDetails={instrumentDetails}
        isExpanded={isExpanded}
        onToggleExpand={toggle}
      />
      <CollapsibleHeightContent isExpanded={isExpanded} expandedMaxHeight={MAX_TRADE_HEIGHT * openPositions.length}>
        {openPositions.map((trade) => (
          <Fragment key={trade.id}>
            <Divider type={DividerType.Secondary} />
            <OpenPositionRow trade={trade} selection$={openPositionsSelection$} />
          </Fragment>
        ))}
      </CollapsibleHeightContent>
    </OpenPositionsFrame>
  );
}

function OpenPositionRow({ trade, selection$ }: { trade: PortfolioTradeRow; selection$?: OpenPositionsSelection }) {
  const { lang } = useLocale();
  const isSelected = useStore(
    selection$ ?? emptySelection$,
    ({ selectedPositionId }) => selectedPositionId === trade.id,
  );
  const toggleSelection = () => selection$?.setState({ selectedPositionId: isSelected ? undefined : trade.id });
  const row = (
    <Trade
      item={trade}
      isOrderTicket
      hideInstrumentHeader
      renderCheckbox={
        selection$ &&
        (() => <Checkbox aria-label={`${lang('ticket')} ${trade.id}`} value={isSelected} onChange={toggleSelection} />)
      }
    />
  );
  if (!selection$) return <View style={styles.child}>{row}</View>;
  // The checkbox is the actual control. Making the row pressable only enlarges its hit area.
  return (
    <Pressable tabIndex={-1} onPress={toggleSelection} style={styles.child}>
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  child: { padding: 2 * GridBasis },
});
