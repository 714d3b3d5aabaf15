/*
 * Shows a saved card as a row with logo, brand name, last four digits and expiry date, and offers
 * the same details as plain text for screen readers. Both forms share one formatter, so what is
 * read out matches what is displayed. The number is reduced to its last four digits and put behind
 * a fixed mask, as in '**** **** **** 1234 - 12/30'; the expiry date is inserted unchanged.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { parseCardNumber } from '../../bank-accounts/card-profiles/cardNumber';
import { getVendor } from '../../ui-kit/card-brands/cardVendors';
import { CreditCardVendor } from '../../ui-kit/card-brands/CreditCardVendor';
import { type SavedCard } from './SavedCard';

type Props = { cardNumber: string; cardType: string; expiryDate: string };

/** Formats the last four digits and the expiry date. */
const formatCardNumberAndExpiry = (number: string, expiryDate: string) =>
  `**** **** **** ${parseCardNumber(number).lastFour} - ${expiryDate}`;

/** Returns the card's details as text for screen readers. */
export const describeCard = ({ card_number: number, card_type: type, expiry_date: expiryDate }: SavedCard) =>
  [getVendor(type)?.name, formatCardNumberAndExpiry(number, expiryDate)].filter(Boolean).join(' ');

export const CardSelectorRow = ({ cardNumber, cardType, expiryDate }: Props) => (
  <View testID="cardSelectorRow" style={styles.row}>
    {/* Hidden from screen readers, because the brand name is next to the logo. */}
    <View aria-hidden>
      <CreditCardVendor vendor={cardType} />
    </View>
    <View style={styles.texts}>
      <Text size={TextSize.size14} weight={TextWeight.Bold}>
        {getVendor(cardType)?.name ?? ''}
      </Text>
      <Text size={TextSize.size12} variant={TextVariant.Secondary} numberOfLines={1}>
        {formatCardNumberAndExpiry(cardNumber, expiryDate)}
      </Text>
    </View>
  </View>
);

/**
 * React Native doesn't shrink children by default. `flexShrink` lets the text column give way in a
 * narrow row, so that the one-line card number is truncated instead of running past the edge.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 2 * GridBasis, paddingHorizontal: 2 * GridBasis },
  texts: { flexShrink: 1 },
});
