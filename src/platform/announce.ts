import { AccessibilityInfo, Platform } from 'react-native';

/**
 * Reads out what has appeared in a live region, as only iPhones need to be told: `LiveRegion` does it by itself. What
 * isn't urgent waits until VoiceOver has finished its sentence.
 */
export function announce(text: string, { isUrgent = true } = {}) {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !isUrgent });
}
