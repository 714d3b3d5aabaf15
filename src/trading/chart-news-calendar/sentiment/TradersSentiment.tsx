/*
 * Shows the overview with one card for the most active instrument, one for the hottest market and
 * one for the top movers. Each list is cut to its preview length before icons are looked up, so
 * details are requested just for the instruments on screen. The resulting ids also drive the price
 * subscription, and the cards' press handlers navigate to the full lists.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ContentColumn, GridBasis, useLocale, useTheme } from '~/design-system';
import { InstrumentListId } from '../../data/enumerations/instrumentLists';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { ScreenHeader } from '../ScreenHeader';
import { SentimentPreviewCard, SentimentTopMoversCard } from './sentimentCards';
import { SampleDataBanner } from './SampleDataBanner';
import { useSentimentList, useTopMoversList } from './sentimentLists';
import { useRowsWithIcons } from './useRowsWithIcons';

/** Previews of the three sentiment lists. Pressing one opens the full list. */
export function TradersSentiment() {
  const { lang } = useLocale();
  const { backgroundSecondary } = useTheme().colors;
  const { bottom } = useSafeArea();
  const navigation = useNavigation<MarginNavigation>();
  // Kept as an array of at most one row, so an empty list simply renders no card. `slice` also
  // leaves the shared source array untouched.
  const mostActive = useRowsWithIcons(useSentimentList(InstrumentListId.POPULAR).slice(0, 1));
  const hottest = useRowsWithIcons(useSentimentList(InstrumentListId.HOT).slice(0, 1));
  // Only the first two movers are previewed, and they share a single card.
  const movers = useRowsWithIcons(useTopMoversList().slice(0, 2));
  // One subscription covers the three previews; with the current data these are EURUSD, XAUUSD,
  // XAGUSD and UKOIL. The daily changes it asks for are what the two sentiment cards display.
  useSubscribeForInstruments(
    [...mostActive, ...hottest, ...movers].map(({ id }) => id),
    { includeDailyChanges: true, includeLastPrice: true },
    'SENTIMENT_OVERVIEW',
  );
  // The header and the sample data banner stay outside the scroll view, so they remain visible
  // while the cards scroll. The bottom inset is added to the padding to keep the last card clear
  // of the screen edge.
  return (
    <View style={[styles.fill, { backgroundColor: backgroundSecondary }]}>
      <ScreenHeader title={lang('traders_sentiment')} />
      <SampleDataBanner />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 2 * GridBasis }]}>
        <ContentColumn>
          <View style={styles.cards}>
            {mostActive.map((instrument) => (
              <SentimentPreviewCard
                key={instrument.id}
                {...instrument}
                title={lang('most_active')}
                onPress={() => navigation.navigate('TradersSentimentMostActive')}
              />
            ))}
            {hottest.map((instrument) => (
              <SentimentPreviewCard
                key={instrument.id}
                {...instrument}
                title={lang('hottest_markets')}
                onPress={() => navigation.navigate('TradersSentimentHottestMarkets')}
              />
            ))}
            <SentimentTopMoversCard
              movers={movers}
              title={lang('top_movers')}
              onPress={() => navigation.navigate('TradersSentimentTopMovers')}
            />
          </View>
        </ContentColumn>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: 1.5 * GridBasis },
  cards: { gap: GridBasis },
});
