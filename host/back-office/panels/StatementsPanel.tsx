import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Spinner, Text, TextVariant } from '~/design-system';
import { Modal } from '~/design-system/funding';
import {
  type FeAdminStatementAccount,
  FeAdminMultipleAccountsStatementsProvider,
  FeAdminSelectUserModalProvider,
  FeAdminSingleUserStatementsProvider,
  FeAdminStatementsHeaderProvider,
} from '~/hub';
import { LoadFailed } from '~/page-kit';
import { type Client, control } from '../control';
import { feAdminStatementsApi } from '../feAdminStatementsApi';
import { type PanelProps } from '../panels';
import { useAnswer } from '../useAnswer';
import { feAdminUserOf } from './hubPanel';

/** Finds a client by e-mail address and works on the statements of the chosen one. */
export function StatementsPanel({ client, onChoose }: PanelProps) {
  const [email, setEmail] = useState(client.email);
  const [option, setOption] = useState(0);
  const [isSearching, setIsSearching] = useState(false);
  const [found, setFound] = useState<Client[]>();
  const [problem, setProblem] = useState<string>();

  const search = async () => {
    setIsSearching(true);
    setProblem(undefined);
    try {
      const users = (await control.clients()).filter((one) => one.email === email.trim());
      if (users.length === 0) setProblem('No user has this e-mail address.');
      if (users.length === 1) onChoose(users[0]!);
      if (users.length > 1) setFound(users);
    } catch {
      setProblem('The users could not be looked up.');
    }
    setIsSearching(false);
  };
  return (
    <View style={styles.panel}>
      <FeAdminStatementsHeaderProvider
        email={email}
        setEmail={setEmail}
        selectedSearchByOption={option}
        setSearchByOption={setOption}
        clicked={isSearching}
        onSubmit={() => void search()}
      />
      {problem && (
        <Text role="alert" variant={TextVariant.Error}>
          {problem}
        </Text>
      )}
      {option === 0 ? (
        <ClientStatements client={client} onError={setProblem} />
      ) : (
        <FeAdminMultipleAccountsStatementsProvider />
      )}
      <Modal visible={found !== undefined} onClose={() => setFound(undefined)}>
        {found && (
          <FeAdminSelectUserModalProvider
            users={found}
            setShowModal={() => setFound(undefined)}
            onSubmit={(index) => onChoose(found[index]!)}
          />
        )}
      </Modal>
    </View>
  );
}

function ClientStatements({ client, onError }: { client: Client; onError: (problem: string) => void }) {
  const { answer, failed, refresh } = useAnswer(() => control.statementAccounts(client));
  const [changed, setChanged] = useState<FeAdminStatementAccount[]>();
  const accounts = changed ?? answer;
  if (!accounts) return failed ? <LoadFailed onRetry={refresh} /> : <Spinner />;
  return (
    <FeAdminSingleUserStatementsProvider
      user={feAdminUserOf(client)}
      onError={onError}
      accounts={accounts}
      setAccounts={(update) => setChanged((current) => update(current ?? accounts))}
      feAdminStatementsApi={feAdminStatementsApi(client, onError)}
    />
  );
}

const styles = StyleSheet.create({ panel: { gap: 3 * GridBasis } });
