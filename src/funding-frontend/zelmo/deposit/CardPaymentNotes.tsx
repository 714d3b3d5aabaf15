import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { useCurrentUser } from '../../core/user/UserProvider';
import { QuickAmounts } from '../../flow/QuickAmounts';
import { LineIcon } from '../../payment-methods/methods/LineIcon';
import { type FundingMessage, message } from '../../translations';
import { AccountProductType, type ZelmoAccount } from '../accounts/zelmoAccount';
import { PublicSiteLink } from './PublicSiteLink';

const quickAmounts = [250, 500, 1000, 2000, 5000, 10000];

type NoteBlock = { heading: FundingMessage; items: readonly FundingMessage[] };

const reminderBlock: NoteBlock = {
  heading: message('zelmo.card.remember'),
  items: [message('zelmo.card.ownName'), message('zelmo.card.accepted'), message('zelmo.card.chosenAccount')],
};
const fees: NoteBlock = { heading: commonMessages.withdrawalFees, items: [message('zelmo.card.fees')] };
const noFees: NoteBlock = {
  heading: message('zelmo.card.noFees'),
  items: [message('zelmo.card.free'), message('zelmo.card.conversion')],
};
const otherBlocks: readonly NoteBlock[] = [
  { heading: message('zelmo.card.quick'), items: [message('zelmo.card.balanceFollows'), message('zelmo.card.trade')] },
  {
    heading: message('zelmo.card.safe'),
    items: [message('zelmo.card.providersPage'), message('zelmo.card.unseen'), message('zelmo.card.notKept')],
  },
];

type Props = {
  account: ZelmoAccount;
  amount?: number;
  onAmountChange: (amount: number) => void;
  disabled: boolean;
};

/** Suggested amounts, and information about card payments. */
export function CardPaymentNotes({ account, amount, onAmountChange, disabled }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const isInSpain = useCurrentUser()?.country_code === 'ES';
  const values = {
    cardType: lang(message(isInSpain ? 'zelmo.card.debit' : 'zelmo.card.creditOrDebit')),
    terms: <PublicSiteLink title={message('zelmo.card.terms')} address={message('zelmo.card.terms.address')} />,
  };
  const hasFees = account.platform === AccountProductType.Stocks;
  return (
    <View style={styles.notes}>
      <QuickAmounts
        options={quickAmounts}
        currency={account.currency}
        value={amount}
        onChange={onAmountChange}
        disabled={disabled}
        // Uses the device's locale, regardless of the app's language.
        format={(option) => `${option.toLocaleString()} ${account.currency}`}
      />
      <View style={styles.illustration}>
        <LineIcon name="card" width={80} color={colors.iconDarkInversed} />
      </View>
      {[reminderBlock, hasFees ? fees : noFees, ...otherBlocks].map(({ heading, items }) => (
        <View key={heading.id} style={styles.block}>
          <Text role="heading" aria-level={3} size={TextSize.size12} weight={TextWeight.SemiBold}>
            {lang(heading, values)}
          </Text>
          {items.map((item) => (
            <View key={item.id} style={styles.item}>
              <Text size={TextSize.size12} variant={TextVariant.Secondary}>
                •
              </Text>
              <Text size={TextSize.size12} variant={TextVariant.Secondary} style={styles.text}>
                {lang(item, values)}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 2 * GridBasis },
  illustration: { alignItems: 'center' },
  block: { gap: GridBasis / 2 },
  item: { flexDirection: 'row', gap: GridBasis },
  text: { flex: 1 },
});
