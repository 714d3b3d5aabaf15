import { Linking, Platform } from 'react-native';

/** Opens the app's page in the system settings. Returns whether it was opened, which is always false in browsers. */
export async function openSystemSettings(): Promise<boolean> {
  if (Platform.OS === 'web') return false;
  try {
    await Linking.openSettings();
    return true;
  } catch {
    return false;
  }
}
