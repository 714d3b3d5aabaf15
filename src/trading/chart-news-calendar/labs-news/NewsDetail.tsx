import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppConfig } from '~/app-shell/trading-config';
import {
  ContentColumn,
  GridBasis,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { ScreenHeader } from '../ScreenHeader';
import { isNewsContentHtml } from './buildNewsArticleHtmlDocument';
import { NewsCategoryIcon } from './NewsCategoryIcon';
import { formatNewsDetailDate, formatNewsRowTime } from './newsDates';
import { NewsDetailHtmlView } from './NewsDetailHtmlView';
import { getNewsImageUri, type NewsItem } from './NewsItem';
import { NewsImage } from './NewsImage';

const NEWS_DETAIL_SCREEN_EDGE = 1.5 * GridBasis;

export function NewsDetail() {
  const item = useRoute<RouteProp<MarginStackParamList, 'NewsDetail'>>().params.item as NewsItem;
  const { lang } = useLocale();
  const { locale } = useAppConfig();
  const { backgroundPrimary, backgroundSecondary } = useTheme().colors;
  const imageUri = getNewsImageUri(item);
  const origin = [
    formatNewsRowTime(item.timestamp, locale),
    formatNewsDetailDate(item.timestamp, locale),
    lang('news_detail_source'),
  ];
  return (
    <View style={[styles.fill, { backgroundColor: backgroundSecondary }]}>
      <ScreenHeader onClose={useCloseScreen()} />
      <ScrollView nestedScrollEnabled contentContainerStyle={styles.content}>
        <ContentColumn>
          <View style={[styles.card, { backgroundColor: backgroundPrimary }]}>
            <View style={styles.origin}>
              <NewsCategoryIcon tags={item.tags} color="fontSuccessOnSupport" />
              <Text size={TextSize.size11} variant={TextVariant.Secondary} numberOfLines={2}>
                {origin.join(' • ')}
              </Text>
            </View>
            <Text role="heading" aria-level={1} size={TextSize.size24} weight={TextWeight.Bold}>
              {item.title?.trim() || item.summary?.trim() || lang('news')}
            </Text>
            {imageUri && <NewsImage uri={imageUri} style={styles.image} />}
            {isNewsContentHtml(item.contentType) ? (
              <NewsDetailHtmlView item={item} embeddedInParentScrollView />
            ) : (
              <>
                <Text size={TextSize.size16} selectable>
                  {item.content}
                </Text>
                <MentionedInstruments />
              </>
            )}
          </View>
        </ContentColumn>
      </ScrollView>
    </View>
  );
}

function MentionedInstruments() {
  const { lang } = useLocale();
  const { borderSecondary } = useTheme().colors;
  return (
    <View style={[styles.mentions, { borderTopColor: borderSecondary }]}>
      <Text role="heading" aria-level={2} size={TextSize.size14} weight={TextWeight.Bold}>
        {lang('news_detail_mentioned_title')}
      </Text>
      <Text size={TextSize.size14} variant={TextVariant.Secondary}>
        {lang('news_detail_mentioned_placeholder')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingTop: 2 * GridBasis, paddingBottom: 4 * GridBasis, paddingHorizontal: NEWS_DETAIL_SCREEN_EDGE },
  card: { gap: 2 * GridBasis, padding: 2 * GridBasis, borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  origin: { flexDirection: 'row', alignItems: 'center', gap: 0.5 * GridBasis },
  image: { width: '100%', height: 168 },
  mentions: { gap: GridBasis, paddingTop: 2 * GridBasis, borderTopWidth: StyleSheet.hairlineWidth },
});
