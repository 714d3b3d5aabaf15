const truncate = (text: string, maxLength: number | null) => (maxLength ? text.slice(0, maxLength) : text);

export const filterLettersAndDigits = (value: string, maxLength: number | null = null) =>
  truncate(value.replace(/[^A-Za-z0-9]/g, ''), maxLength);

/** Banks write the code in groups, so blanks may stay. */
export const filterBicSwift = (value: string, maxLength: number | null = null) =>
  truncate(value.replace(/[^A-Za-z0-9 ]/g, '').toUpperCase(), maxLength);
