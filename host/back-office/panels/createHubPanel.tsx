/*
 * Wraps a hub component as a back-office panel by converting the client into the hub's user shape
 * and showing reported errors above the component. Each call of `createHubPanel` returns a new
 * component type. It therefore has to be called once, outside rendering: React would otherwise
 * remount the panel on each render and lose its state.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextVariant } from '~/design-system';
import { type FeAdminErrorHandler, type FeAdminUser } from '~/hub';
import { type Client } from '../sandboxControl';

/**
 * Only renames fields. It is shared with the statements panel, so both hand the same identity to
 * the hub.
 */
export const toFeAdminUser = ({ user_id, division_id, username, one_id }: Client): FeAdminUser => ({
  userId: user_id,
  divisionId: division_id,
  username,
  oneId: one_id,
});

/**
 * What a component must accept to be wrapped: the converted user and a handler for its errors.
 */
type HubComponentProps = { user: FeAdminUser; onError: FeAdminErrorHandler };

/** Creates a panel for a hub component. Shows the errors that the component reports. */
export const createHubPanel = (Part: ComponentType<HubComponentProps>) =>
  function HubPanel({ client }: { client: Client }) {
    // Kept per mounted panel. A new error replaces the previous one, and the message stays until
    // it is dismissed or replaced.
    const [problem, setProblem] = useState<string>();
    return (
      <View style={styles.panel}>
        {problem && (
          <View role="alert" style={styles.problem}>
            <Text variant={TextVariant.Error}>{problem}</Text>
            <Button
              fit
              type={ButtonType.Tertiary}
              size={ButtonSize.Small}
              title="Dismiss"
              onPress={() => setProblem(undefined)}
            />
          </View>
        )}
        <Part user={toFeAdminUser(client)} onError={setProblem} />
      </View>
    );
  };

const styles = StyleSheet.create({
  panel: { gap: GridBasis },
  problem: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: GridBasis },
});
