const truncate = (text: string, maxLength: number | null) => (maxLength ? text.slice(0, maxLength) : text);

export const filterLettersAndDigits = (value: string, maxLength: number | null = null) =>
  truncate(value.replace(/[^A-Za-z0-9]/g, ''), maxLength);

/** Allows spaces, because banks write the code in groups. */
export const filterBicSwift = (value: string, maxLength: number | null = null) =>
  truncate(value.replace(/[^A-Za-z0-9 ]/g, '').toUpperCase(), maxLength);
