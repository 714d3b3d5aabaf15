/** Capitalises each part of a name. For example, "JEAN-LUC O'NEIL" becomes "Jean-Luc O'neil". */
export const formatCardHolderName = (name?: string | null) =>
  (name ?? '')
    .toLowerCase()
    .split(/([\s-])/)
    .map((part) => part.charAt(0).toUpperCase() + part.slice(1))
    .join('');
