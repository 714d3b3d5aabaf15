import { StyleSheet, View } from 'react-native';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { contents } from '../navigation/contents';
import { MenuButton } from '../../screen-kit/navigation/MenuButton';
import { useMaintenanceWindow } from '../../data/account/useMaintenanceWindow';

const { MaintenanceWindowContent } = contents;

/** Stands in place of an account's screens while its kind is under maintenance. Other accounts can be chosen. */
export const MaintenanceWindow = withSafeArea(() => (
  <View style={styles.screen}>
    <MenuButton />
    <MaintenanceWindowContent eta={useMaintenanceWindow()?.currentMaintenance?.to} />
  </View>
));

const styles = StyleSheet.create({ screen: { flex: 1 } });
