/** Writes into an element that React knows as empty and so leaves alone. A text that stays isn't touched. */
export function createTextWriter(element: Element): (text: string) => void {
  if (!element.firstChild) element.append('');
  const node = element.firstChild as Text;
  let current = node.data;
  return (text) => {
    if (text !== current) node.data = current = text;
  };
}
