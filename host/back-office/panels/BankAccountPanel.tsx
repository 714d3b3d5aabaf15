import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Spinner, Text, TextSize, TextVariant } from '~/design-system';
import { FeAdminCreatBankAccountForm } from '~/funding-frontend';
import { LoadFailed } from '~/page-kit';
import { type Client, sandboxControl } from '../sandboxControl';
import { useSandboxData } from '../useSandboxData';

/** Form that adds a bank account for the client. Also shows the last result reported by the form. */
export function BankAccountPanel({ client }: { client: Client }) {
  const { data: countries, failed, refresh } = useSandboxData(sandboxControl.getCountries);
  const [lastOutcome, setLastOutcome] = useState('none');
  if (!countries) return failed ? <LoadFailed onRetry={refresh} /> : <Spinner />;
  const showOutcome = (outcome?: { status: number }, error?: unknown) =>
    setLastOutcome(outcome ? JSON.stringify(outcome) : error ? (error as Error).message : 'form opened');
  return (
    <View style={styles.panel}>
      <Text role="status" size={TextSize.size12} variant={TextVariant.Secondary}>
        {`Last event: ${lastOutcome}`}
      </Text>
      <FeAdminCreatBankAccountForm
        countries={countries}
        user={{ fullName: client.full_name, divisionId: client.division_id, userId: client.user_id }}
        onCreate={showOutcome}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves enough space for the list of countries, which would otherwise be cut off.
  panel: { gap: 2 * GridBasis, minHeight: 560 },
});
