/*
 * Shows one inbox message as a card with texts, an optional action link and an optional thumbnail.
 * The message's fields are trimmed or checked first, so blank texts, invalid dates and failed
 * images each have a fallback. The row's button lies behind the content, and the styles' pointer
 * events decide which presses reach it.
 */
import { memo, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import {
  DateFormat,
  GridBasis,
  getKeyPressProps,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  tabOrderRowProps,
  useLocale,
  useTheme,
} from '~/design-system';
import { type InboxMessage } from '~/platform/marketingInbox';
import { parseNotificationInAppData } from './parseNotificationInAppData';

type Props = {
  item: InboxMessage;
  onPressRow?: () => void;
  onPressAction?: () => void;
};

/**
 * `memo` compares props shallowly, so a message changed in place doesn't update the card, while a
 * new callback on each render defeats the memoization.
 */
export const NotificationCard = memo(function NotificationCard({ item, onPressRow, onPressAction }: Props) {
  const { date } = useLocale();
  const { colors } = useTheme();
  const subtitle = item.subtitle?.trim() ?? '';
  // Uses `||` because a blank title trims to an empty string, which `??` would keep. With the
  // title "  " and the subtitle "Sale", the headline is "Sale" and the separate subtitle is left
  // out.
  const headline = item.title?.trim() || subtitle;
  const imageUrl = item.imageUrl?.trim();
  const { actionLabel } = parseNotificationInAppData(item.data);
  const sentAt = isValidDate(item.sentAt) ? date(item.sentAt, DateFormat.DateAbrvTime) : '';
  const backgroundColor = colors[item.isRead ? 'backgroundPrimary' : 'backgroundSecondary'];
  return (
    <View {...tabOrderRowProps} style={[styles.card, { backgroundColor, borderBottomColor: colors.borderPrimary }]}>
      {/* Rendered behind the text, because the card's link must not be nested inside a button. */}
      {onPressRow && (
        <Pressable
          role="button"
          aria-label={`${headline}. ${sentAt}`}
          onPress={onPressRow}
          style={({ pressed }) => [StyleSheet.absoluteFill, pressed && { backgroundColor: colors.interactiveTertiary }]}
        />
      )}
      <View style={styles.column}>
        <View style={styles.texts}>
          <Text size={TextSize.size14} weight={TextWeight.SemiBold} numberOfLines={4}>
            {headline}
          </Text>
          {!!subtitle && subtitle !== headline && <Text size={TextSize.size14}>{subtitle}</Text>}
          <Text size={TextSize.size11} variant={TextVariant.Secondary}>
            {sentAt}
          </Text>
        </View>
        {actionLabel && (
          <Pressable
            {...(onPressAction && getKeyPressProps('Enter', onPressAction))}
            role="link"
            aria-label={actionLabel}
            onPress={onPressAction}
            style={styles.action}
          >
            <Text size={TextSize.size14} weight={TextWeight.SemiBold} variant={TextVariant.Info}>
              {actionLabel}
            </Text>
          </Pressable>
        )}
      </View>
      {!!imageUrl && <Thumbnail key={`${item.id} ${imageUrl}`} uri={imageUrl} />}
    </View>
  );
});

/**
 * An unparsable string gives a date whose time is NaN, so it's rejected here before it reaches the
 * formatter.
 */
const isValidDate = (value: InboxMessage['sentAt']): value is string | number =>
  value !== undefined && !Number.isNaN(new Date(value).getTime());

function Thumbnail({ uri }: { uri: string }) {
  const { backgroundSecondary } = useTheme().colors;
  // A failure lasts as long as this instance. The card's key contains the message id and the URL,
  // so a different image starts with a fresh state.
  const [hasFailed, setHasFailed] = useState(false);
  // The placeholder has the image's size, so the text column keeps its width after a failure.
  if (hasFailed) return <View aria-hidden style={[styles.thumbnail, { backgroundColor: backgroundSecondary }]} />;
  return (
    <Image
      source={{ uri }}
      resizeMode="cover"
      onError={() => setHasFailed(true)}
      aria-hidden
      style={styles.thumbnail}
    />
  );
}

const THUMBNAIL_SIZE = 84;

/**
 * `box-none` and `none` let presses on the texts and gaps through to the row's button, while the
 * link still receives its own.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 2 * GridBasis, padding: 2 * GridBasis, borderBottomWidth: 1 },
  column: { flex: 1, minWidth: 0, gap: 2 * GridBasis, pointerEvents: 'box-none' },
  texts: { gap: GridBasis, pointerEvents: 'none' },
  // Enlarges the hit area without affecting the layout.
  action: { alignSelf: 'flex-start', marginVertical: -12, paddingVertical: 12 },
  thumbnail: { width: THUMBNAIL_SIZE, height: THUMBNAIL_SIZE, borderRadius: 4, pointerEvents: 'none' },
});
