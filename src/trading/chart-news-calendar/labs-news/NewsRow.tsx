import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppConfig } from '~/app-shell/trading-config';
import { Text, TextSize, TextVariant, TextWeight, useLocale, useTheme } from '~/design-system';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { NewsCategoryIcon } from './NewsCategoryIcon';
import { formatNewsDetailDate, formatNewsRowTime } from './newsDates';
import { getNewsImageUri, type NewsItem } from './NewsItem';
import { NewsImage } from './NewsImage';

const THUMB_SIZE = 84;

type Props = {
  item: NewsItem;
  /** Whether the row is inside a card and needs no background. */
  embeddedInDayCard?: boolean;
  showDate?: boolean;
};

export const NewsRow = memo(function NewsRow({ item, embeddedInDayCard = false, showDate = false }: Props) {
  const { lang } = useLocale();
  const { locale } = useAppConfig();
  const { backgroundPrimary } = useTheme().colors;
  const navigation = useNavigation<MarginNavigation>();
  const imageUri = getNewsImageUri(item);
  const headline = item.title || item.summary || '';
  const metaTextProps = {
    size: TextSize.size11,
    variant: TextVariant.Secondary,
    numberOfLines: 1,
    style: styles.noShrink,
  };
  return (
    <Pressable
      role="button"
      aria-label={headline}
      onPress={() => navigation.navigate('NewsDetail', { item })}
      style={[styles.row, !embeddedInDayCard && [styles.alone, { backgroundColor: backgroundPrimary }]]}
    >
      <View style={styles.labels}>
        <Text size={TextSize.size14} weight={TextWeight.SemiBold} numberOfLines={3}>
          {headline}
        </Text>
        <View style={styles.meta}>
          <NewsCategoryIcon tags={item.tags} />
          <Text {...metaTextProps}>{formatNewsRowTime(item.timestamp, locale)}</Text>
          {showDate && <Text {...metaTextProps}> • {formatNewsDetailDate(item.timestamp, locale)}</Text>}
          <Text {...metaTextProps}> • </Text>
          <Text {...metaTextProps} style={styles.author}>
            {lang('news_author_placeholder')}
          </Text>
        </View>
      </View>
      {imageUri && <NewsImage uri={imageUri} style={styles.image} />}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  alone: { margin: 2, padding: 12, borderRadius: 8 },
  labels: { flex: 1, justifyContent: 'space-between', paddingRight: 16 },
  meta: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, paddingVertical: 2 },
  noShrink: { flexShrink: 0 },
  author: { flexShrink: 1 },
  image: { width: THUMB_SIZE, height: THUMB_SIZE },
});
