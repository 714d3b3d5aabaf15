/*
 * Shows the open trades of one instrument under a heading, and takes up no space when there are
 * none. A failed fetch that left no rows gives a banner instead, whose retry button fetches again.
 * The selection store is only handed on to the card, so whoever else holds that store sees the
 * same selected trade.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextWeight, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useFetchAllOpenPositions } from '../../data/portfolio/useOpenPositions';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { OpenPositionsCard, type OpenPositionsSelection } from '../../portfolio/open-positions-card/OpenPositionsCard';

type Props = { instrumentDetails: InstrumentDetails; openPositionsSelection$: OpenPositionsSelection };

/** The user's open trades in the ticket's instrument. One can be selected to modify, reduce or close it. */
export function TicketOpenPositions({ instrumentDetails, openPositionsSelection$ }: Props) {
  const { lang } = useLocale();
  const { currency = '' } = useAccount();
  const { data, isError, isLoading, refetch } = useFetchAllOpenPositions(instrumentDetails.id);
  // An error without rows leaves it unknown whether trades exist, so hiding the block would
  // mislead. With rows at hand an error is passed over and the card stays. While loading, an empty
  // list renders nothing.
  const isUnknown = data.length === 0 && isError && !isLoading;
  if (data.length === 0 && !isUnknown) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" aria-level={2} size={TextSize.size15} weight={TextWeight.Bold} lineHeight={1.4}>
        {lang('open_positions')}
      </Text>
      {isUnknown ? (
        <LoadFailedBanner flush onRetry={() => void refetch()} />
      ) : (
        <OpenPositionsCard
          currency={currency}
          openPositions={data}
          instrumentDetails={instrumentDetails}
          openPositionsSelection$={openPositionsSelection$}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 2 * GridBasis, paddingVertical: GridBasis, paddingHorizontal: 2 * GridBasis },
});
