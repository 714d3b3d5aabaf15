export const systems = ['android', 'ios'] as const;

/** A Wednesday at noon, when markets trade and accounts can be opened. */
export const noon = Date.UTC(2026, 2, 4, 12);
