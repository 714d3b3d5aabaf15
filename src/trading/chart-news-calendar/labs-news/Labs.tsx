/*
 * Renders the menu from a constant list of cards, in list order, and passes the key of a pressed
 * card to the parent, which decides where to navigate. The podcasts card gets a note instead of a
 * press handler, which disables it. Pressing the header of the latest news reports the same key as
 * the news card.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ContentColumn, Divider, GridBasis, IconName, useLocale } from '~/design-system';
import { LabsCard } from './LabsCard';
import { LatestNewsSection } from './LatestNewsSection';

/**
 * `title` is a translation key, not the text shown. `as const` keeps each `key` a literal type,
 * from which `LabsCardKey` is derived.
 */
const cards = [
  { title: 'news', icon: IconName.Announcements, key: 'News' },
  { title: 'podcasts', icon: IconName.Chat, key: 'Podcasts' },
  { title: 'calendar', icon: IconName.Calendar, key: 'Calendar' },
  { title: 'traders_sentiment', icon: IconName.TradingPerformance, key: 'TradersSentiment' },
] as const;
/** Excludes podcasts, which aren't available yet. */
export type LabsCardKey = Exclude<(typeof cards)[number]['key'], 'Podcasts'>;

/** Menu for news, the economic calendar and traders' sentiment, with the latest news below. */
export function Labs({ onCardPress }: { onCardPress?: (key: LabsCardKey) => void }) {
  const { lang } = useLocale();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <ContentColumn>
        {cards.map(({ title, icon, key }) => (
          <Fragment key={key}>
            <LabsCard
              title={lang(title)}
              icon={icon}
              {...(key === 'Podcasts' ? { note: lang('not_available_yet') } : { onPress: () => onCardPress?.(key) })}
            />
            <Divider />
          </Fragment>
        ))}
        <LatestNewsSection onPress={() => onCardPress?.('News')} />
      </ContentColumn>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingBottom: 2 * GridBasis } });
