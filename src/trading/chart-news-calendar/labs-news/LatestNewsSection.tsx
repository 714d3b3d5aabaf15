/*
 * Shows a short preview of the latest news in a card below a header that can be pressed. The
 * articles come from the same query hook as the full news list, here with a small page size and
 * with options from the query client module.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, IconName, Text, TextSize, TextWeight, useLocale, useTheme } from '~/design-system';
import { refetchUntilLoadedOptions } from '~/platform/createQueryClient';
import { useCachedUser } from '../../data/account/useUserExtendedQuery';
import { NewsRow } from './NewsRow';
import { useNewsQuery } from './useNewsQuery';

const LATEST_NEWS_COUNT = 3;

/** Renders nothing if there are no articles. */
export function LatestNewsSection({ onPress }: { onPress: () => void }) {
  const { lang } = useLocale();
  const { backgroundPrimary, fontPrimary } = useTheme().colors;
  // Uses division 0 while no user is cached. Only the first page is read, because the preview
  // never requests another one.
  const latest = useNewsQuery(useCachedUser()?.division ?? 0, LATEST_NEWS_COUNT, refetchUntilLoadedOptions).data
    ?.pages[0];
  // Covers both a query without data and an empty first page. It has to stay below the hooks,
  // which must run on every render.
  if (!latest?.length) return null;
  return (
    <View style={styles.section}>
      <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.header, pressed && styles.pressed]}>
        <Text size={TextSize.size16} weight={TextWeight.Bold}>
          {lang('news_latest')}
        </Text>
        <Icon name={IconName.ChevronRight} color={fontPrimary} />
      </Pressable>
      <View style={[styles.card, { backgroundColor: backgroundPrimary }]}>
        {latest.map((item) => (
          <NewsRow key={item.id} item={item} embeddedInDayCard showDate />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8, marginTop: 16, marginHorizontal: 16 },
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  pressed: { opacity: 0.4 },
  card: { gap: 24, padding: 12, borderRadius: 4 },
});
