import { Linking, Platform } from 'react-native';

/** Opens the app's own page in the system settings. Gives whether it opened; a browser has none. */
export async function openSystemSettings(): Promise<boolean> {
  if (Platform.OS === 'web') return false;
  try {
    await Linking.openSettings();
    return true;
  } catch {
    return false;
  }
}
