import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { formatCurrencyNumber, GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { Bone, useResponsive } from '~/page-kit';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { type TransferMethodConfig } from '../methods/TransferMethodConfig';
import { type DepositLimit, isNearDepositLimit } from './useDeposit';
import { WhatIsDepositLimitExplainer } from './WhatIsDepositLimitExplainer';

type Props = {
  depositLimit?: DepositLimit | null;
  paymentMethod?: Pick<TransferMethodConfig, 'method'> | null;
  children?: ReactNode;
};

const AMOUNT_PLACEHOLDER = '#';

/** The user's remaining deposit limit. */
export function DepositLimits({ depositLimit, paymentMethod, children }: Props) {
  const { lang } = useLocale();
  const { isXSmall } = useResponsive();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const allowance = depositLimit ? <DepositAllowance limit={depositLimit} /> : <Bone width={50} height={11} />;
  // In some languages, the sentence continues after the amount.
  const [before, after] = lang(commonMessages.depositLimit, { depositLimit: AMOUNT_PLACEHOLDER }).split(
    AMOUNT_PLACEHOLDER,
  );
  const allowanceWithExplainer = (
    <>
      {allowance}
      {!!after && <Text size={TextSize.size12}>{after}</Text>}
      <WhatIsDepositLimitExplainer />
    </>
  );
  return (
    <View style={isOneStep && paymentMethod?.method === TransferMethod.PayPal && styles.aboveNote}>
      <View style={styles.row}>
        <Text size={TextSize.size12}>{before?.trimEnd()}</Text>
        {!isXSmall && allowanceWithExplainer}
      </View>
      {isXSmall && <View style={styles.row}>{allowanceWithExplainer}</View>}
      {children && <View style={styles.children}>{children}</View>}
    </View>
  );
}

function DepositAllowance({ limit }: { limit: DepositLimit }) {
  const { locale } = useLocale();
  return (
    <Text
      testID="depositAllowance"
      size={TextSize.size11}
      weight={TextWeight.Bold}
      variant={isNearDepositLimit(limit) || limit.allowance === 0 ? TextVariant.Alert : TextVariant.Primary}
    >
      {formatCurrencyNumber(limit.allowance, {
        currencyCode: limit.currency,
        locale,
        showCurrencySign: true,
        showCurrencyCode: true,
        showTrailingZeros: true,
      })}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  children: { marginTop: GridBasis },
  aboveNote: { marginBottom: 3 * GridBasis },
});
