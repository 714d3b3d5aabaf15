/**
 * Returns a function that writes text directly to an element and skips unchanged text. React must render the element
 * without children, so that it doesn't overwrite the text.
 */
export function createTextWriter(element: Element): (text: string) => void {
  if (!element.firstChild) element.append('');
  const node = element.firstChild as Text;
  let current = node.data;
  return (text) => {
    if (text !== current) node.data = current = text;
  };
}
