const onboardingListeners = new Set<() => void>();

/**
 * Tells every mounted screen of the hub that the customer has moved one of their applications on. The screens are
 * roots of their own and share nothing else.
 */
export const onboardingChangeEvent = {
  emit: () => onboardingListeners.forEach((hear) => hear()),
  /** Gives what ends the listening. */
  subscribe(hear: () => void) {
    onboardingListeners.add(hear);
    return () => void onboardingListeners.delete(hear);
  },
};
