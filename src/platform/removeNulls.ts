/** Removes all null values from a response, so that defaults apply instead. */
export function removeNulls<Data>(data: Data): Data {
  if (Array.isArray(data)) return data.filter((entry) => entry !== null).map(removeNulls) as Data;
  if (typeof data !== 'object' || data === null) return data;
  const fields = Object.entries(data).filter(([, value]) => value !== null);
  return Object.fromEntries(fields.map(([field, value]) => [field, removeNulls(value)])) as Data;
}
