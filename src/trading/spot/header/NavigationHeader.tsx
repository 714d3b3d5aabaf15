/*
 * Turns a spot account's summary into the data for the shared header component. A table of getters
 * produces the drawer's rows, while the net account value alone decides whether the header gets
 * its main data.
 */
import { type MessageKey, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type AccountSummary } from '../../data/account/AccountSummary';
import { useLiveAccountValue } from '../../data/account/accountUpdateStore';
import { VintageHeaderComponent } from '../../portfolio/headers/VintageHeaderComponent';

type Stat = 'nav' | 'cash_balance' | 'crypto_balance' | 'reserved_amount';

/**
 * The order of the keys is the order of the drawer's rows, because the component iterates over
 * `Object.keys`. Each key is also the message key of its label.
 */
const statGetters: Record<Stat & MessageKey, (account: AccountSummary) => number | undefined> = {
  nav: ({ netAccountValue }) => netAccountValue,
  cash_balance: ({ balance }) => balance,
  crypto_balance: ({ netAssetsValue }) => netAssetsValue,
  reserved_amount: ({ spot }) => spot?.reservedAmount,
};

type Props = {
  /** Opens an explanation of all values. */
  onInfoPress: () => void;
  /** Opens an explanation of a single value. */
  onStatPress: (stat: Stat) => void;
};

/** Header for spot accounts with the net asset value. Its drawer also shows the cash, coins and reserved amount. */
export function NavigationHeader({ onInfoPress, onStatPress }: Props) {
  const { lang, num } = useLocale();
  const { displayName = '', currency = '' } = useAccount();
  // Selects the whole summary, because the getters read several of its fields.
  const account = useLiveAccountValue((summary) => summary);
  const { netAccountValue } = account;
  // Compares with undefined so that a net value of 0 still counts as known.
  const isKnown = netAccountValue !== undefined;
  return (
    <VintageHeaderComponent
      navData={isKnown ? { netAssetValue: netAccountValue, homeCurrency: currency, alias: displayName } : undefined}
      drawerData={(Object.keys(statGetters) as Stat[]).map((stat) => {
        // Undefined, for example the reserved amount of an account without `spot`, becomes "-",
        // whereas 0 is formatted as a number.
        const value = statGetters[stat](account);
        return {
          label: stat === 'nav' ? lang(stat).toUpperCase() : lang(stat),
          value: value === undefined ? '-' : num(value, 2),
          onPress: () => onStatPress(stat),
        };
      })}
      infoName="what_are_these_values"
      onInfoPress={onInfoPress}
    />
  );
}
