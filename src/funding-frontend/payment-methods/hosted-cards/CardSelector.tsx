/*
 * Renders the card choice of a deposit form as a radio group, with one option for each saved card
 * and a last option for a new card. The component keeps no state of its own: the parent passes the
 * selection in, a press reports the new choice through `onSelect`, and the highlight moves when
 * the parent passes the new selection back. `CardOption` supplies the shared radio behaviour and
 * border, while its children supply the content.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps, radioGroupKeyboardProps, useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextWeight, useTheme } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { message } from '../../translations';
import { CreditCardVendor } from '../../ui-kit/card-brands/CreditCardVendor';
import { commonTextStyles } from '../accounts/commonTextStyles';
import { CardSelectorRow, describeCard } from '../card-payment/CardSelectorRow';
import { type SavedCard } from '../card-payment/SavedCard';

type Props = {
  cards: readonly SavedCard[];
  /** Selected saved card, or null for a new card. */
  selected: SavedCard | null;
  onSelect: (card: SavedCard | null) => void;
};

/**
 * Cards are matched by `account_id`, so `selected` may be a different object from the one in
 * `cards`. With cards A and B and B selected, just B is checked. With `selected` null, or with an
 * empty list and no selection, the new-card option is checked.
 */
export function CardSelector({ cards, selected, onSelect }: Props) {
  const { lang } = useLocale();
  const title = lang(commonMessages.selectCard);
  return (
    <View {...radioGroupKeyboardProps} role="radiogroup" aria-label={title} style={styles.list}>
      <Text {...commonTextStyles.label}>{title}</Text>
      {cards.map((card) => (
        <CardOption
          key={card.account_id}
          label={describeCard(card)}
          isChosen={card.account_id === selected?.account_id}
          onPress={() => onSelect(card)}
        >
          <CardSelectorRow cardNumber={card.card_number} cardType={card.card_type} expiryDate={card.expiry_date} />
        </CardOption>
      ))}
      <CardOption label={lang(message('deposit.newCard'))} isChosen={!selected} onPress={() => onSelect(null)}>
        <View style={styles.newCard}>
          <CreditCardVendor />
          <Text size={TextSize.size14} weight={TextWeight.Bold}>
            {lang(message('deposit.newCard'))}
          </Text>
        </View>
      </CardOption>
    </View>
  );
}

type CardOptionProps = { label: string; isChosen: boolean; onPress: () => void; children: ReactNode };

/**
 * The space key and a press both run the same `onPress`, so keyboard and pointer users get the
 * same result.
 */
function CardOption({ label, isChosen, onPress, children }: CardOptionProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      {...getKeyPressProps(' ', onPress)}
      role="radio"
      aria-label={label}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.choice, { borderColor: isChosen ? colors.interactivePrimary : colors.interactiveSecondary }]}
    >
      {children}
    </Pressable>
  );
}

/**
 * The border is 2 wide whether or not an option is chosen, so choosing one changes its colour
 * without shifting the layout.
 */
const styles = StyleSheet.create({
  list: { gap: GridBasis },
  choice: { minHeight: 56, flexDirection: 'row', alignItems: 'center', borderWidth: 2, borderRadius: 8 },
  newCard: { flexDirection: 'row', alignItems: 'center', gap: 2 * GridBasis, paddingHorizontal: 2 * GridBasis },
});
