/**
 * Returns a colour with the given opacity ("0.08" to "1"). Accepts hex colours with three or six digits. If the colour
 * was returned by this function, its opacity is replaced. Returns any other value unchanged.
 */
export function hexToRgba(color: string, opacity: string): string {
  const translucent = /^rgba\((\d+), (\d+), (\d+), [\d.]+\)$/.exec(color);
  if (translucent) return `rgba(${translucent[1]}, ${translucent[2]}, ${translucent[3]}, ${opacity})`;

  const digits = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(color)?.[1];
  if (!digits) return color;
  const pairs = (digits.length === 3 ? digits.replace(/./g, '$&$&') : digits).match(/../g) ?? [];
  return `rgba(${pairs.map((pair) => parseInt(pair, 16)).join(', ')}, ${opacity})`;
}
