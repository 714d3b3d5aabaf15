const onboardingListeners = new Set<() => void>();

/**
 * Notifies all mounted hub screens when the user's onboarding progresses. The screens are separate React roots, so they
 * can't share a context.
 */
export const onboardingChangeEvent = {
  emit: () => onboardingListeners.forEach((listener) => listener()),
  subscribe(listener: () => void) {
    onboardingListeners.add(listener);
    return () => void onboardingListeners.delete(listener);
  },
};
