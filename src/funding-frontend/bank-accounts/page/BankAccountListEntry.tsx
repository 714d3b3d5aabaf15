/*
 * Renders one bank account as a pressable header with a collapsible detail area below it. The
 * parent owns the expanded state: a press only reports the account's ID, and the new `expanded`
 * value comes back as a prop. When that value becomes true, an effect scrolls the entry into view
 * after a delay taken from the theme's animation settings.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, IconSize, Text, TextSize, TextWeight, useTheme } from '~/design-system/funding';
import { Badge } from '~/page-kit';
import { runAfter } from '~/platform/clock';
import { browser } from '~/platform/browser';
import { CollapsibleArea } from '../../ui-kit/CollapsibleArea';
import { getBankAccountBadgeConfiguration } from '../records/badges';
import { type BankAccount } from '../records/bankAccount';
import { getBankNameAndAccountNumber } from '../records/bankAccountRules';
import { BankAccountListEntryDetails } from './BankAccountListEntryDetails';

type Props = {
  bankAccount: BankAccount;
  expanded: boolean;
  /**
   * Called on each press, whether the entry is open or closed. The parent decides what the press
   * changes.
   */
  onClick: (accountId: number) => void;
  updateBankAccount: (account: BankAccount) => void;
  /**
   * Whether the account's details have been loaded. Accounts are loaded individually, because lists don't include the
   * statements. Always true for confirmed accounts, whose statements aren't needed.
   */
  hasDetails: boolean;
};

export function BankAccountListEntry({ bankAccount, expanded, onClick, updateBankAccount, hasDetails }: Props) {
  const { lang } = useLocale();
  const { colors, animations } = useTheme();
  const { account_id: id, status, currency } = bankAccount;
  const { bankName, accountNumber } = getBankNameAndAccountNumber(bankAccount);
  // Can be missing, in which case the header shows no badge.
  const badge = getBankAccountBadgeConfiguration(status);

  const entry = useRef<View>(null);
  // Waits for twice the theme's duration, so 150 ms would mean scrolling after 300 ms. Scrolling
  // at once would go by the entry's height before the detail area has opened. The ref is read when
  // the delay ends.
  const scrollAfterExpanding = useEffectEvent(() =>
    runAfter(2 * animations.tappableDuration, () => browser.scrollIntoView(entry.current)),
  );
  // The result of `runAfter` becomes the effect's cleanup, which React calls when the entry closes
  // or unmounts. Only `expanded` is a dependency, so new account data doesn't scroll the page
  // again. An entry that is already expanded on mount also scrolls into view.
  useEffect(() => (expanded ? scrollAfterExpanding() : undefined), [expanded]);

  return (
    <View ref={entry} testID="bankAccountItem" style={styles.entry}>
      <Pressable
        role="button"
        aria-expanded={expanded}
        onPress={() => onClick(id)}
        style={[styles.header, { backgroundColor: colors.backgroundPrimary }, expanded && styles.open]}
      >
        <View style={styles.texts}>
          <Text testID="bankAccountName" size={TextSize.size14} numberOfLines={1} ellipsizeMode="tail">
            {bankName}
          </Text>
          <View style={styles.facts}>
            <Text size={TextSize.size14} weight={TextWeight.Light} style={styles.currency}>
              {currency}
            </Text>
            <Text testID="bankAccountNumber" size={TextSize.size14} weight={TextWeight.Medium} style={styles.number}>
              {accountNumber}
            </Text>
            {badge && <Badge label={lang(badge.message)} type={badge.type} />}
          </View>
        </View>
        <Icon
          name={expanded ? IconName.ChevronUp : IconName.ChevronDown}
          size={IconSize.Medium}
          color={colors.iconPrimary}
        />
      </Pressable>
      <CollapsibleArea isOpen={expanded}>
        <BankAccountListEntryDetails
          bankAccount={bankAccount}
          hasDetails={hasDetails}
          updateBankAccount={updateBankAccount}
        />
      </CollapsibleArea>
    </View>
  );
}

/**
 * `open` squares the header's lower corners, and the detail area rounds its own lower corners by
 * the same 4, so the two look like one card. The minimum widths keep short currencies and numbers
 * aligned across entries.
 */
const styles = StyleSheet.create({
  entry: { marginTop: GridBasis },
  header: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, padding: 2 * GridBasis, borderRadius: 4 },
  open: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  texts: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  currency: { minWidth: 36 },
  number: { minWidth: 72 },
});
