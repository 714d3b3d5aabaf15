/*
 * Renders a dropdown of the user's cards and, next to its label, a button that opens the help
 * modal. The parent owns the card list and the selection; only the visibility of the help is kept
 * here. Between the dropdown and the parent, a card is translated to its index as text and back
 * again, so all lookups depend on the same `cards` array.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Text } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { CustomRowSelect } from '../../payment-methods/methods/CustomRowSelect';
import { type WithdrawalCard } from '../methods/WithdrawalDraft';
import { BraintreeHelpModal } from './BraintreeHelpModal';
import { CardSelectorRow, describeCard } from '../../payment-methods/card-payment/CardSelectorRow';

type Props = {
  /** Undefined while the cards are loading. */
  cards?: readonly WithdrawalCard[];
  /**
   * Must be an element of `cards` itself and not an equal copy, because `indexOf` compares objects
   * by reference. A copy would give the value "-1", which belongs to no option.
   */
  selected?: WithdrawalCard;
  onSelect: (card: WithdrawalCard) => void;
  /** Whether data for the selected card is loading. In the meantime, selections of other cards are ignored. */
  cardChangeDisabled: boolean;
};

/** Dropdown for the card that receives the money, with help for users whose card has changed. */
export function CardSelector({ cards, selected, onSelect, cardChangeDisabled }: Props) {
  const { lang } = useLocale();
  const [isHelpShown, setIsHelpShown] = useState(false);
  return (
    <>
      <CustomRowSelect
        title={lang(commonMessages.selectCard)}
        placeholder={lang(cards?.length ? commonMessages.selectCard : commonMessages.noDebitCard)}
        // Cards are identified by their index, because they may look the same.
        options={(cards ?? []).map((card, index) => ({ label: describeCard(card), value: String(index) }))}
        selectedValue={selected && String(cards?.indexOf(selected))}
        onSelect={(index) => {
          // Turns the option value back into a card: "2" becomes `cards[2]`. If the selection is
          // cleared or the index is outside the list, there is no card and the parent isn't
          // called.
          const card = index === undefined ? undefined : cards?.[Number(index)];
          if (card && !cardChangeDisabled) onSelect(card);
        }}
        renderRow={(index) => {
          // Uses the same index as the options. Without a matching card, the row stays empty
          // instead of reading properties of undefined.
          const card = cards?.[Number(index)];
          return (
            card && (
              <CardSelectorRow cardNumber={card.card_number} cardType={card.card_type} expiryDate={card.expiry_date} />
            )
          );
        }}
        titleComponent={
          <View style={styles.title}>
            <Text {...commonTextStyles.label}>{lang(commonMessages.selectCard)}</Text>
            <View>
              <Button
                type={ButtonType.Tertiary}
                size={ButtonSize.Medium}
                title={lang(commonMessages.needHelp)}
                stretch={false}
                onPress={() => setIsHelpShown(true)}
              />
            </View>
          </View>
        }
        showSpinner={!cards}
        testIDs={{ field: 'cardsSelector' }}
      />
      <BraintreeHelpModal visible={isHelpShown} onClose={() => setIsHelpShown(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: GridBasis / 2 },
});
