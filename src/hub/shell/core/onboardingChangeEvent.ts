const onboardingListeners = new Set<() => void>();

/**
 * Notifies all mounted screens of the hub that one of the user's applications has progressed. The screens are separate
 * React roots and share no other state.
 */
export const onboardingChangeEvent = {
  emit: () => onboardingListeners.forEach((listener) => listener()),
  /** Returns a function that removes the listener. */
  subscribe(listener: () => void) {
    onboardingListeners.add(listener);
    return () => void onboardingListeners.delete(listener);
  },
};
