/** For a text that is used within a line. The other letters stay the same, because German nouns are capitalised. */
export const lowercaseFirstLetter = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);
