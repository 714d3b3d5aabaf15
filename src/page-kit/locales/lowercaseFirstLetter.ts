/**
 * Prepares a label for use within a sentence. Keeps the case of the other letters, because German nouns are
 * capitalised.
 */
export const lowercaseFirstLetter = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);
