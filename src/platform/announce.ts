import { AccessibilityInfo, Platform } from 'react-native';

/**
 * Announces a text on iOS, which has no live regions. `LiveRegion` calls this itself. If the text isn't urgent,
 * VoiceOver finishes its current sentence first.
 */
export function announce(text: string, { isUrgent = true } = {}) {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !isUrgent });
}
