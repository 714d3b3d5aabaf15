/*
 * Shows the news as a list of days, each with its articles in a card, and loads further pages as
 * the user scrolls. The query state selects one of three views below the header: a loader, an
 * error with a retry button, or the list. Pages are flattened, cleared of duplicates and grouped
 * by day on each render of the list, so an article from a later page can join a day that is
 * already visible.
 */
import { ActivityIndicator, FlatList, Platform, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  ContentColumn,
  NewsRetryIcon,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { useCachedUser } from '../../data/account/useUserExtendedQuery';
import { useLoader } from '../../data/loader/loaders';
import { EmptyState } from '../../markets/lists/EmptyState';
import { RefreshControl } from '../../markets/lists/RefreshControl';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { Loader } from '../../screen-kit/header/Loader';
import { groupNewsItemsByDay, type NewsDayGroup } from './newsDates';
import { NewsHeader } from './NewsHeader';
import { type NewsItem } from './NewsItem';
import { NewsRow } from './NewsRow';
import { useNewsQuery } from './useNewsQuery';

const NEWS_DAY_SECTION_MARGIN_TOP_FIRST = 12;
const NEWS_DAY_SECTION_MARGIN_TOP_REST = 16;
/**
 * Used when the safe area is smaller: a bottom inset of 34 gives a padding of 34, and an inset of
 * 0 gives 16.
 */
const NEWS_LIST_CONTENT_PADDING_BOTTOM_MIN = 16;

/** Removes duplicates, because new articles shift older ones to the next page. */
const removeDuplicateNews = (items: NewsItem[]) => [...new Map(items.map((item) => [String(item.id), item])).values()];

/**
 * Duplicates must be removed before grouping, because article IDs are the row keys within a day.
 * The map keeps an article's first position but its last copy, so pages with the IDs 3, 2 and 2, 1
 * give 3, 2, 1.
 */
export function News() {
  const { lang } = useLocale();
  const { background } = useTheme().colors;
  // Pads the end of the list and positions the loader. On iOS the loader sits 4 lower, so an inset
  // of 34 gives 30, while an inset of 0 stays 0 rather than going negative.
  const { bottom } = useSafeArea();
  const user = useCachedUser();
  const { data, isError, isFetching, isFetchingNextPage, hasNextPage, fetchNextPage, refetch } = useNewsQuery(
    user?.division ?? 0,
  );
  // Counts as loading until the user is cached, even if the query already has a result for
  // division 0. Refetching with data present doesn't count, so the list stays mounted and keeps
  // its scroll position.
  const isLoading = !user || (!data && isFetching);
  // An error replaces the list even if earlier pages are still in `data`.
  const hasFailed = isError && !isLoading;
  useLoader(isLoading);
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <NewsHeader />
      {hasFailed && <NewsLoadError isRetrying={isFetching} onRetry={() => void refetch()} />}
      {!hasFailed && !isLoading && (
        <FlatList
          testID="news-list"
          data={groupNewsItemsByDay(removeDuplicateNews(data?.pages.flat() ?? []))}
          keyExtractor={({ dayKey }) => dayKey}
          renderItem={({ item, index }) => <NewsDaySection group={item} isFirst={index === 0} />}
          ListEmptyComponent={
            <EmptyState primaryMessage={lang('no_news')} secondaryMessage={lang('no_news_subtitle')} />
          }
          ListFooterComponent={isFetchingNextPage ? <ActivityIndicator style={styles.more} /> : undefined}
          onEndReached={() => {
            // The list can reach its end again while a page is still loading, and this check
            // prevents a second request for it.
            if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
          }}
          onEndReachedThreshold={0.35}
          refreshControl={<RefreshControl onRefresh={refetch} />}
          contentContainerStyle={[
            styles.list,
            { paddingBottom: Math.max(bottom, NEWS_LIST_CONTENT_PADDING_BOTTOM_MIN) },
          ]}
        />
      )}
      {isLoading && (
        <View style={[styles.loader, { bottom: Math.max(bottom - (Platform.OS === 'ios' ? 4 : 0), 0) }]}>
          <Loader />
        </View>
      )}
    </View>
  );
}

/**
 * A group with an empty title still gets its card, only without a heading. The first day has a
 * smaller top margin than the others.
 */
function NewsDaySection({ group: { title, data }, isFirst }: { group: NewsDayGroup; isFirst: boolean }) {
  const { backgroundPrimary } = useTheme().colors;
  return (
    <ContentColumn>
      <View
        style={[
          styles.section,
          { marginTop: isFirst ? NEWS_DAY_SECTION_MARGIN_TOP_FIRST : NEWS_DAY_SECTION_MARGIN_TOP_REST },
        ]}
      >
        {title !== '' && (
          <View style={styles.heading}>
            <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Bold} numberOfLines={1}>
              {title}
            </Text>
          </View>
        )}
        <View style={[styles.card, { backgroundColor: backgroundPrimary }]}>
          {data.map((item) => (
            <NewsRow key={item.id} item={item} embeddedInDayCard />
          ))}
        </View>
      </View>
    </ContentColumn>
  );
}

/**
 * The button shows its loading state only if the query still has data. After a failed first load,
 * a retry makes `isLoading` true, and the loader replaces this view.
 */
function NewsLoadError({ isRetrying, onRetry }: { isRetrying: boolean; onRetry: () => void }) {
  const { lang } = useLocale();
  return (
    <LiveRegion message={lang('news_load_failed_title')} isUrgent style={styles.failure}>
      <NewsRetryIcon />
      <View style={styles.errorMessage}>
        <Text size={TextSize.size14} weight={TextWeight.SemiBold} align={TextAlign.Center}>
          {lang('news_load_failed_title')}
        </Text>
        <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center}>
          {lang('news_load_failed_subtitle')}
        </Text>
        <View style={styles.retry}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Large}
            title={lang('news_load_failed_try_again')}
            loading={isRetrying}
            onPress={onRetry}
          />
        </View>
      </View>
    </LiveRegion>
  );
}

/**
 * `flexGrow` lets the list content fill the screen even when it is short or empty. The loader lies
 * above the other content, and `pointerEvents: 'none'` lets touches pass through it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { flexGrow: 1 },
  more: { marginVertical: 8 },
  loader: { position: 'absolute', left: 0, right: 0, zIndex: 1, pointerEvents: 'none' },
  section: { marginHorizontal: 16 },
  heading: { marginBottom: 8, paddingVertical: 8, paddingHorizontal: 12 },
  card: { gap: 24, padding: 12, borderRadius: 4, overflow: 'hidden' },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 64, paddingHorizontal: 24 },
  errorMessage: { alignItems: 'center', gap: 16 },
  retry: { width: 160, marginTop: 24 },
});
