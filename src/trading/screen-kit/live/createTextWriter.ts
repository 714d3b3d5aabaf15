/**
 * Returns a function that writes text directly to an element. React must render the element without content, so that it
 * doesn't change the text. Text that hasn't changed isn't written again.
 */
export function createTextWriter(element: Element): (text: string) => void {
  if (!element.firstChild) element.append('');
  const node = element.firstChild as Text;
  let current = node.data;
  return (text) => {
    if (text !== current) node.data = current = text;
  };
}
