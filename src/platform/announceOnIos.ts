import { AccessibilityInfo, Platform } from 'react-native';

/**
 * Announces a message on iOS, which has no live regions. `LiveRegion` calls this itself. If the message isn't urgent,
 * VoiceOver finishes speaking first.
 */
export function announceOnIos(text: string, { isUrgent = true } = {}) {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !isUrgent });
}
