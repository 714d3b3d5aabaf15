/*
 * Renders a small link and the dialog it opens, in which card statuses are shown as badges with an
 * explanation. The open state lives here and changes only through the link and the dialog's close
 * callback. The explanations are the same messages that the rows of `CardProfileList` use, so a
 * changed text appears in both places.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Badge,
  BadgeSize,
  BadgeType,
  GridBasis,
  Icon,
  IconName,
  ModalSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { getWebStyles } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { FundingModal } from '../../ui-kit/FundingModal';
import { CardProfileLegendMessages as texts, CardProfilePageMessages } from './cardProfileMessages';

/**
 * Listed in the order of display. The badge type is also the React key in the dialog, so a further
 * entry needs a type that isn't used yet.
 */
const legendEntries = [
  { type: BadgeType.Success, badge: commonMessages.verified, text: texts.cardProfileLegendVerified },
  { type: BadgeType.Warning, badge: commonMessages.pending, text: texts.cardProfileLegendPending },
  { type: BadgeType.Error, badge: commonMessages.rejected, text: texts.cardProfileLegendRejected },
];

/** Link to a dialog that explains the card statuses. */
export function CardProfileListLegend() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  // `hitSlop` widens the touch area by 12 on each side, as the link is only a line of small text
  // and an icon. The modal is rendered in both states and controlled through `visible`.
  return (
    <>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        hitSlop={12}
        onPress={() => setIsOpen(true)}
        style={[styles.link, getWebStyles({ cursor: 'pointer' } as ViewStyle)]}
      >
        <Text size={TextSize.size12} weight={TextWeight.Medium} variant={TextVariant.Info}>
          {lang(texts.cardProfileLegendButton)}
        </Text>
        <Icon name={IconName.Info} size={20} color={colors.interactivePrimary} />
      </Pressable>
      <FundingModal
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        showCloseButton
        size={ModalSize.Medium}
        aria-label={lang(texts.cardProfileLegendHeading)}
      >
        <View style={styles.content}>
          <Text size={TextSize.size12} weight={TextWeight.Light} variant={TextVariant.Secondary}>
            {lang(CardProfilePageMessages.cardProfileDebitCards).toUpperCase()}
          </Text>
          <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.SemiBold}>
            {lang(texts.cardProfileLegendHeading)}
          </Text>
          {legendEntries.map(({ type, badge, text }) => (
            <CardProfileLegendEntry key={type} type={type} badgeText={lang(badge)} message={lang(text)} />
          ))}
        </View>
      </FundingModal>
    </>
  );
}

/**
 * Texts arrive already translated; the entry itself doesn't call `lang`.
 */
type EntryProps = { type: BadgeType; badgeText: string; message: string };

export const CardProfileLegendEntry = ({ type, badgeText, message }: EntryProps) => (
  <View style={styles.entry}>
    <View style={styles.badge}>
      <Badge type={type} size={BadgeSize.Medium} label={badgeText} />
    </View>
    <Text size={TextSize.size14}>{message}</Text>
  </View>
);

/**
 * The badge sits in a row so that it keeps its own width; as a child of a column it would be
 * stretched by default.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 0.5 * GridBasis },
  content: { gap: 2 * GridBasis, maxWidth: 500, minHeight: 275 },
  entry: { gap: GridBasis },
  badge: { flexDirection: 'row' },
});
