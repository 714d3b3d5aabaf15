/*
 * Shows the BPAY part of the deposit instructions: a heading, then either two texts with the sales
 * team's contact data or a fallback message when the division's config lacks that data.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';
import { MissingInstructionsMessage } from '../instructions/MissingInstructionsMessage';
import { InlineLink } from '../../core/ui/InlineLink';

/** Instructions for BPAY, an Australian bill payment system. */
export function BpayInstructions() {
  const { lang } = useLocale();
  // The empty object at the end lets the destructuring work when the config or a level inside it
  // is absent; both values are then undefined. The first text inserts the two together, so both
  // must be non-empty. With an email address but no number, the user sees
  // MissingInstructionsMessage.
  const { salesTeamEmail, salesTeamNumber } = useDivisionConfig()?.paymentMethods?.wire?.bpay ?? {};
  return (
    <View id="bpayInstructions" style={styles.section}>
      <Text role="heading" aria-level={2} weight={TextWeight.Bold}>
        {lang(message('BankDepositInstructions.bpayTitle'))}
      </Text>
      {salesTeamEmail && salesTeamNumber ? (
        <>
          <Text size={TextSize.size14}>
            {lang(message('BankDepositInstructions.bpayInstructions.first'), {
              salesTeamNumber,
              salesTeamEmail: <InlineLink url={`mailto:${salesTeamEmail}`}>{salesTeamEmail}</InlineLink>,
            })}
          </Text>
          <Text size={TextSize.size14} variant={TextVariant.Error}>
            {lang(message('BankDepositInstructions.bpayInstructions.second'))}
          </Text>
        </>
      ) : (
        <MissingInstructionsMessage />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 2 * GridBasis, paddingHorizontal: GridBasis, marginTop: 4 * GridBasis },
});
