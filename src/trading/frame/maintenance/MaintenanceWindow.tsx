import { StyleSheet, View } from 'react-native';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { screenComponents } from '../navigation/screenComponents';
import { AccountsDrawerButton } from '../../screen-kit/navigation/AccountsDrawerButton';
import { useMaintenanceWindow } from '../../data/account/useMaintenanceWindow';

const { MaintenanceWindowContent } = screenComponents;

/**
 * Replaces an account's screens while accounts of its type are under maintenance. The user can still switch accounts.
 */
export const MaintenanceWindow = withSafeArea(() => (
  <View style={styles.screen}>
    <AccountsDrawerButton />
    <MaintenanceWindowContent eta={useMaintenanceWindow()?.currentMaintenance?.to} />
  </View>
));

const styles = StyleSheet.create({ screen: { flex: 1 } });
