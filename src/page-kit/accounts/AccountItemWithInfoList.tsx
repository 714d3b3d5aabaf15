/*
 * Renders accounts as pressable rows whose layout depends on one flag, `isSmall`. One exported
 * component takes that flag from the window size and the other fixes it to true, and both pass
 * their props on to the same internal list. No selection is stored here: a press goes out through
 * `onPress`, and the result comes back in as `checked`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Checkbox, GridBasis, Text, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system/funding-ui-kit';
import { useResponsive } from '../ui/useResponsive';
import { accountCreatedDateFormatter } from './accountCreatedDateFormatter';

export type AccountItem = {
  accountId: string;
  accountType: string;
  currency: string;
  /**
   * Goes to the `Date` constructor, so a number means milliseconds since 1970.
   */
  createdTime: string | number;
  /**
   * The parent has to pass a changed value after `onPress`.
   */
  checked: boolean;
};
type Props = { accounts: readonly AccountItem[]; onPress: (accountId: string, currency: string) => void };

/** List of accounts with checkboxes and the date on which each account was opened. */
export const AccountItemWithInfoList = (props: Props) => (
  <AccountCheckboxList {...props} isSmall={useResponsive().isSmallOrLess} />
);

/**
 * Uses the small layout whatever the window size is.
 */
export const AccountItemSmall = (props: Props) => <AccountCheckboxList {...props} isSmall />;

function AccountCheckboxList({ accounts, onPress, isSmall }: Props & { isSmall: boolean }) {
  const { colors } = useTheme();
  return (
    <View style={styles.list}>
      {accounts.map(({ accountId, accountType, currency, createdTime, checked }, index) => {
        // Shared by the row and its checkbox, so both report the same account and currency. The
        // row itself is neither an accessibility element nor a tab stop, which leaves the labelled
        // checkbox as the control for keyboards and screen readers.
        const press = () => onPress(accountId, currency);
        return (
          // The index is the key, because the same account can be listed in two currencies.
          <Pressable
            key={index}
            accessible={false}
            tabIndex={-1}
            onPress={press}
            style={[styles.row, isSmall && styles.small, { backgroundColor: colors.backgroundSecondary }]}
          >
            <Checkbox aria-label={`${accountId} ${accountType}:${currency}`} value={checked} onChange={press} />
            <View style={[styles.details, !isSmall && styles.wide]}>
              <View style={[styles.account, !isSmall && styles.wideAccount]}>
                <Text size={TextSize.size15} weight={TextWeight.Medium}>
                  {accountId}
                </Text>
                <Text size={TextSize.size15} weight={TextWeight.Light} variant={TextVariant.Secondary}>
                  {`${accountType}:${currency}`}
                </Text>
              </View>
              <Text size={TextSize.size15} weight={TextWeight.Light} variant={TextVariant.Secondary}>
                {`Created: ${accountCreatedDateFormatter(createdTime)}`}
              </Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * A small row is 345 wide but shrinks with a narrower parent because of `maxWidth`.
 */
const styles = StyleSheet.create({
  list: { maxWidth: 700, gap: GridBasis },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    padding: 1.5 * GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
  small: { width: 345, maxWidth: '100%' },
  details: { flex: 1 },
  wide: { flexDirection: 'row', justifyContent: 'space-between' },
  account: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GridBasis },
  wideAccount: { minWidth: 220 },
});
