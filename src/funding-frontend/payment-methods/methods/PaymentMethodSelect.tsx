/*
 * Adapts payment method options to `CustomRowSelect`. Each option is passed on as a text label and
 * a value, and its row is drawn by looking up the option again by that value. The props not named
 * in the signature go through unchanged, and the selection stays with the caller.
 */
import { type ReactNode } from 'react';
import { useLocale } from '~/design-system';
import { commonMessages } from '../../core/locales/commonMessages';
import { PaymentMethodSelectorRow, type PaymentMethodSelectorRowProps } from './PaymentMethodSelectorRow';
import { CustomRowSelect } from './CustomRowSelect';

export type PaymentMethodOption = PaymentMethodSelectorRowProps & { method: string };

type Props = {
  options: readonly PaymentMethodOption[];
  selectedMethod?: string;
  onSelect: (method: string | undefined) => void;
  /** Rendered above the field. */
  titleComponent?: ReactNode;
  bottomMessage?: ReactNode;
  showSpinner?: boolean;
  disabled?: boolean;
  zIndex?: number;
  fieldTestID?: string;
};

export function PaymentMethodSelect({ options, selectedMethod, onSelect, fieldTestID, ...select }: Props) {
  const { lang } = useLocale();
  const title = lang(commonMessages.paymentMethods.selectMethod);
  // Returns the first match, or undefined for an unknown or cleared value. In that case `onSelect`
  // reports undefined and `renderRow` draws no payment method row.
  const find = (wanted: string | undefined) => options.find(({ method }) => method === wanted);
  /** Returns the payment method's details as text for screen readers. */
  const describe = ({ label, suffix, isBraintreeAndNuvei, recommended, processingTime, ...row }: PaymentMethodOption) =>
    [
      label,
      isBraintreeAndNuvei && suffix,
      recommended && lang(commonMessages.recommended),
      processingTime,
      row.restrictions && lang(commonMessages.restrictions),
      row.additionalInfo,
    ]
      .filter(Boolean)
      .join(' ');

  return (
    <CustomRowSelect
      {...select}
      title={title}
      placeholder={title}
      options={options.map((row) => ({ label: describe(row), value: row.method }))}
      selectedValue={selectedMethod}
      onSelect={(method) => onSelect(find(method)?.method)}
      renderRow={(method, isInField) => {
        // `header` comes after the spread below, so `isInField` overrides any `header` in the
        // option itself.
        const row = find(method);
        return row && <PaymentMethodSelectorRow {...row} header={isInField} />;
      }}
      testIDs={{ select: 'paymentMethodSelector', field: fieldTestID }}
    />
  );
}
