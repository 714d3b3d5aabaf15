import { StyleSheet, View } from 'react-native';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { screenComponents } from '../navigation/screenComponents';
import { AccountsDrawerButton } from '../../screen-kit/navigation/AccountsDrawerButton';
import { useMaintenanceWindow } from '../../data/account/useMaintenanceWindow';

const { MaintenanceWindowContent } = screenComponents;

/** Stands in place of an account's screens while its kind is under maintenance. Other accounts can be chosen. */
export const MaintenanceWindow = withSafeArea(() => (
  <View style={styles.screen}>
    <AccountsDrawerButton />
    <MaintenanceWindowContent eta={useMaintenanceWindow()?.currentMaintenance?.to} />
  </View>
));

const styles = StyleSheet.create({ screen: { flex: 1 } });
