/** For a text of its own that goes on inside a line. The other letters stay: German writes its nouns with a capital. */
export const lowercaseFirstLetter = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);
