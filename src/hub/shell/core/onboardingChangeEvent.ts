const onboardingListeners = new Set<() => void>();

/**
 * Tells every mounted screen of the hub that the customer has moved one of their applications on. The screens are
 * roots of their own and share nothing else.
 */
export const onboardingChangeEvent = {
  emit: () => onboardingListeners.forEach((listener) => listener()),
  /** Gives what ends the listening. */
  subscribe(listener: () => void) {
    onboardingListeners.add(listener);
    return () => void onboardingListeners.delete(listener);
  },
};
