/**
 * Names both platforms; `as const` keeps them literals instead of plain strings.
 */
export const phoneSystems = ['android', 'ios'] as const;
