import { type ReactNode } from 'react';
import { useLocale } from '~/design-system';
import { Text, TextSize, TextVariant } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { Summary } from '../../flow/Summary';
import { message } from '../../translations';
import { type ZelmoAccount, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { usePhoneBackButton } from '../usePhoneBackButton';
import { PublicSiteLink } from './PublicSiteLink';

type Props = {
  account: ZelmoAccount;
  method: ZelmoPaymentProvider;
  amount: number;
  paymentId?: string | null;
  onSubmit: () => void;
  onCancel: () => void;
  children?: ReactNode;
};

/** Summary shown before the payment provider's page opens. */
export function ZelmoDepositSummary({ account, method, amount, paymentId, children, ...page }: Props) {
  const { lang } = useLocale();
  usePhoneBackButton(page.onCancel);
  return (
    <ConfirmPage
      state="idle"
      onConfirm={page.onSubmit}
      onCancel={page.onCancel}
      labels={{ confirm: lang(message('zelmo.deposit.confirmAndContinue')) }}
    >
      <Summary
        heading={lang(message('zelmo.deposit.summary'))}
        amount={amount}
        currency={account.currency}
        rows={[
          ...(paymentId?.trim() ? [{ label: lang(message('zelmo.deposit.paymentId')), value: paymentId }] : []),
          { label: lang(commonMessages.accountNumber), value: account.account_name },
        ]}
        footer={
          method === 'truelayer' && (
            <Text size={TextSize.size12} variant={TextVariant.Secondary}>
              {lang(message('zelmo.truelayer'), {
                terms: (
                  <PublicSiteLink
                    title={message('zelmo.truelayer.terms')}
                    address={message('zelmo.truelayer.terms.address')}
                  />
                ),
                privacy: (
                  <PublicSiteLink
                    title={message('zelmo.truelayer.privacy')}
                    address={message('zelmo.truelayer.privacy.address')}
                  />
                ),
              })}
            </Text>
          )
        }
      />
      {children}
    </ConfirmPage>
  );
}
