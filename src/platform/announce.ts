import { AccessibilityInfo, Platform } from 'react-native';

/** Reads out what has appeared in a live region: all but iPhones do so by themselves. */
export function announce(text: string) {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}
