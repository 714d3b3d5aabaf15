/*
 * Lets the user choose a country's share CFD list, filtered by region. The lists come from the
 * same category as the markets on the discover page and are reduced to share CFDs and then to the
 * selected region. The remaining lists are cut into columns of `NUM_ROWS` tiles that scroll
 * sideways. Choosing a region only changes local state and needs no new request.
 */
import { memo, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import {
  getKeyPressProps,
  GridBasis,
  radioGroupKeyboardProps,
  Text,
  TextSize,
  TextTransform,
  TextWeight,
  useLocale,
} from '~/design-system';
import { type InstrumentListId, isShareCfdList } from '../../data/enumerations/instrumentLists';
import { useLoader } from '../../data/loader/loaders';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { SelectorScrollView } from '../watchlists/SelectorScrollView';
import { CountryTile } from './CountryTile';
import { REGION_LIST_IDS, type ShareCfdRegion, shareCfdRegions } from './shareCfdRegions';
import { SectionHeader } from './SectionHeader';
import { ColumnStrip, EmptyTileSlot, NUM_ROWS, PillContainer } from './shareCfdsBrowserParts';
import { useInstrumentListsByCategory } from './useInstrumentListsByCategory';

type Props = { onItemPress: (listId: InstrumentListId) => void };

export const ShareCfdsBrowser = memo(function ShareCfdsBrowser({ onItemPress }: Props) {
  const { lang } = useLocale();
  const lists = useInstrumentListsByCategory();
  useLoader(lists.isLoading);
  const [region, setRegion] = useState<ShareCfdRegion>('all');
  // `undefined` for "all" turns the region filter off, so a share CFD list that belongs to no
  // region still appears there.
  const regionListIds = REGION_LIST_IDS[region];
  // Filtering keeps the gateway's order. A country that the gateway leaves out gets no tile, even
  // if its region names it.
  const visible = lists
    .getByCategory('DISCOVER_MARKETS')
    .filter((listId) => isShareCfdList(listId) && (!regionListIds || regionListIds.includes(listId)));
  // Start index of each column. Five lists in two rows give `ceil(5 / 2) = 3` columns, which start
  // at 0, 2 and 4. Without lists the array is empty and no column is rendered.
  const columns = Array.from({ length: Math.ceil(visible.length / NUM_ROWS) }, (_, column) => column * NUM_ROWS);
  return (
    <SelectorScrollView>
      <SectionHeader title={lang('discover_countries')} paddingTop={3} />
      <ScrollView
        {...radioGroupKeyboardProps}
        horizontal
        role="radiogroup"
        aria-label={lang('discover_countries')}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.pills}
      >
        {shareCfdRegions.map((key) => (
          <Pressable
            key={key}
            {...getKeyPressProps(' ', () => setRegion(key))}
            role="radio"
            aria-checked={key === region}
            hitSlop={4}
            onPress={() => setRegion(key)}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <PillContainer selected={key === region}>
              <Text size={TextSize.size14} weight={TextWeight.SemiBold} transform={TextTransform.Capitalize}>
                {lang(key)}
              </Text>
            </PillContainer>
          </Pressable>
        ))}
      </ScrollView>
      {lists.hasFailed && <LoadFailedBanner onRetry={lists.retry} />}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.columns}>
        {columns.map((start) => (
          <ColumnStrip key={visible[start]}>
            {Array.from({ length: NUM_ROWS }, (_, row) => {
              // Fills each column from top to bottom before the next one begins. With five lists,
              // the last column starts at 4, so its second row reads index 5 and gets `undefined`.
              const listId = visible[start + row];
              // The fixed key "empty" is unique only because a column has two rows and its first
              // one is always filled. With a larger `NUM_ROWS`, a column could have several empty
              // slots, and each would need its own key.
              return listId ? (
                <CountryTile key={listId} listId={listId} onItemPress={onItemPress} />
              ) : (
                <EmptyTileSlot key="empty" />
              );
            })}
          </ColumnStrip>
        ))}
      </ScrollView>
    </SelectorScrollView>
  );
});

const styles = StyleSheet.create({
  pills: { gap: GridBasis / 2, paddingHorizontal: 2 * GridBasis, paddingBottom: 3 * GridBasis },
  columns: { gap: GridBasis, paddingHorizontal: 1.5 * GridBasis },
  pressed: { opacity: 0.6 },
});
