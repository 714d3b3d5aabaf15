/**
 * Readonly pair, Android first, whose element type is `'android' | 'ios'`.
 */
export const systems = ['android', 'ios'] as const;
