/**
 * For labels that are used within a sentence. The other letters keep their case, because German nouns are capitalised.
 */
export const lowercaseFirstLetter = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);
