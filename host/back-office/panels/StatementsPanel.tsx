/*
 * Combines a search by email address with the statements of the client currently selected. A
 * search with one match hands that client to the parent through `onClientSelect`, and several
 * matches open a dialog to choose from. The selected client comes back as a prop, so this panel
 * keeps no copy of it. Search problems and errors from the statements part share one message line.
 */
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
import { type Client, sandboxControl } from '../sandboxControl';
import { createFeAdminStatementsApi } from '../createFeAdminStatementsApi';
import { type PanelProps } from '../panels';
import { useSandboxData } from '../useSandboxData';
import { toFeAdminUser } from './createHubPanel';

/** Finds a client by email address and shows the statements of the selected client. */
export function StatementsPanel({ client, onClientSelect }: PanelProps) {
  // Takes the client's address only on the first render; later the field holds what the user
  // types.
  const [email, setEmail] = useState(client.email);
  // 0 shows the accounts of the selected client; any other value shows the part for multiple
  // accounts.
  const [option, setOption] = useState(0);
  const [isSearching, setIsSearching] = useState(false);
  // Also controls the dialog, which is open while this is defined. Closing it therefore means
  // resetting this to undefined.
  const [foundUsers, setFoundUsers] = useState<Client[]>();
  const [problem, setProblem] = useState<string>();

  const search = async () => {
    setIsSearching(true);
    setProblem(undefined);
    try {
      const users = (await sandboxControl.getClients()).filter((user) => user.email === email.trim());
      if (users.length === 0) setProblem('There is no user with this email address.');
      if (users.length === 1) onClientSelect(users[0]!);
      if (users.length > 1) setFoundUsers(users);
    } catch {
      setProblem('The users could not be loaded.');
    }
    // Reached after both success and failure, because the catch above doesn't rethrow; otherwise
    // the header would stay in its searching state.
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
        <ClientStatementAccounts client={client} onError={setProblem} />
      ) : (
        <FeAdminMultipleAccountsStatementsProvider />
      )}
      <Modal visible={foundUsers !== undefined} onClose={() => setFoundUsers(undefined)}>
        {foundUsers && (
          <FeAdminSelectUserModalProvider
            users={foundUsers}
            setShowModal={() => setFoundUsers(undefined)}
            onSubmit={(index) => onClientSelect(foundUsers[index]!)}
          />
        )}
      </Modal>
    </View>
  );
}

/**
 * Loads the client's statement accounts and passes them on together with a statements API bound to
 * the same client.
 */
function ClientStatementAccounts({ client, onError }: { client: Client; onError: (problem: string) => void }) {
  const { data, failed, refresh } = useSandboxData(() => sandboxControl.getStatementAccounts(client));
  // Undefined until the first edit, so loaded data shows through. Updates arrive as functions: the
  // first is applied to the loaded accounts, later ones to the result of the one before, which
  // keeps quick successive changes from overwriting each other.
  const [changed, setChanged] = useState<FeAdminStatementAccount[]>();
  // Once edited, the local list takes precedence over the loaded one, which would otherwise undo
  // the changes when the data is fetched again.
  const accounts = changed ?? data;
  if (!accounts) return failed ? <LoadFailed onRetry={refresh} /> : <Spinner />;
  return (
    <FeAdminSingleUserStatementsProvider
      user={toFeAdminUser(client)}
      onError={onError}
      accounts={accounts}
      setAccounts={(update) => setChanged((current) => update(current ?? accounts))}
      feAdminStatementsApi={createFeAdminStatementsApi(client, onError)}
    />
  );
}

const styles = StyleSheet.create({ panel: { gap: 3 * GridBasis } });
