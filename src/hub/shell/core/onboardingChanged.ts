const listeners = new Set<() => void>();

/**
 * Tells every mounted screen of the hub that the customer has moved one of their applications on. The screens are
 * roots of their own and share nothing else.
 */
export const onboardingChanged = {
  send: () => listeners.forEach((hear) => hear()),
  /** Gives what ends the listening. */
  listen(hear: () => void) {
    listeners.add(hear);
    return () => void listeners.delete(hear);
  },
};
