/*
 * Chooses the picture for a payment method, by two separate routes. `PaymentMethodIcon` starts
 * from an icon name and draws a small picture for a row: a provider's name, PayPal's symbol, or an
 * entry from a table. `PaymentMethodLogo` starts from the method itself and draws a larger line
 * icon in a colour that depends on the theme.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type TransferMethod } from '../../core/accounts/TransferMethod';
import { Icon, IconName, Theme, useTheme } from '~/design-system/funding';
import { LineIcon, type LineIconName } from './LineIcon';
import { PaypalLogo } from './PaypalLogo';
import { isProviderLogo, ProviderLogo } from './ProviderLogo';
import { type MethodIconName, type ProviderLogoName } from './TransferMethodConfig';

type IconSource = { icon: IconName } | { drawing: LineIconName };

/**
 * The type demands an entry for each icon name except the providers and PayPal, which are handled
 * before the lookup. A new name without a picture therefore fails to compile.
 */
const iconSources: Readonly<Record<Exclude<MethodIconName, ProviderLogoName | 'PayPal'>, IconSource>> = {
  Ach: { icon: IconName.InstantAch },
  Bank: { icon: IconName.DomesticWireTransfer },
  Card: { icon: IconName.DebitCard },
  Check: { icon: IconName.Cheque },
  Game: { icon: IconName.InstantAch },
  DomesticBankTransfer: { icon: IconName.DomesticWireTransfer },
  InternationalBankTransfer: { icon: IconName.InternationalWireTransfer },
  DBSBillPayment: { drawing: 'bill' },
  Internet: { drawing: 'internet' },
  PayNow: { drawing: 'payNow' },
  PlusDebit: { drawing: 'plusDebit' },
};

export function PaymentMethodIcon({ icon }: { icon: MethodIconName }) {
  // Must stay above the early return, because React needs the same hooks in the same order on each
  // render, even when `icon` changes.
  const { colors } = useTheme();
  if (isProviderLogo(icon)) return <ProviderLogo name={icon} />;
  const renderIcon = (): ReactNode => {
    if (icon === 'PayPal') return <PaypalLogo vertical />;
    const source = iconSources[icon];
    if ('icon' in source) return <Icon name={source.icon} size={32} color={colors.iconDarkInversed} />;
    return <LineIcon name={source.drawing} color={colors.fontPrimary} />;
  };
  return <View style={styles.picture}>{renderIcon()}</View>;
}

type Logo = { drawing: LineIconName; dark: string; light: string };

const card: Logo = { drawing: 'card', dark: '#8ab4f8', light: '#2a5bd7' };

/** Logos by payment method, with a colour for each theme. */
export const PAYMENT_METHODS_LOGOS: Partial<Record<TransferMethod, Logo>> = {
  payflow_ach: { drawing: 'instantBank', dark: '#6fd3a5', light: '#14805a' },
  paypal: { drawing: 'wallet', dark: '#7ab8ff', light: '#1f4e9c' },
  wire: { drawing: 'bank', dark: '#b7c4d6', light: '#44566c' },
  dbs_fast: { drawing: 'fast', dark: '#ff9d8a', light: '#c2361c' },
  dbs_paynow: { drawing: 'payNow', dark: '#d7a5ff', light: '#7a2bb5' },
  dbs_bill_payment: { drawing: 'bill', dark: '#ff9d8a', light: '#c2361c' },
  braintree: card,
  spreedly: card,
  credit_card: card,
  nuvei: card,
};

/**
 * Returns undefined for methods without an entry, such as `check` or `plusdebit`, so callers need
 * a fallback.
 */
export const getPaymentMethodLogo = (method: TransferMethod) => PAYMENT_METHODS_LOGOS[method];

/** Larger logo for payment method cards. */
export function PaymentMethodLogo({ method }: { method: TransferMethod }) {
  const { type, colors } = useTheme();
  const logo = getPaymentMethodLogo(method);
  // Methods without a logo get a general card icon, except `check`, which gets a cheque.
  if (!logo)
    return (
      <Icon name={method === 'check' ? IconName.Cheque : IconName.IconCard} size={40} color={colors.iconDarkInversed} />
    );
  return <LineIcon name={logo.drawing} width={40} color={type === Theme.Dark ? logo.dark : logo.light} />;
}

/**
 * The picture takes up 32 + 8 = 40 in a row, the same as a provider logo with its 44 − 10 + 6.
 * Change them together, or the labels in a list no longer line up.
 */
const styles = StyleSheet.create({
  picture: { width: 32, height: 32, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
});
