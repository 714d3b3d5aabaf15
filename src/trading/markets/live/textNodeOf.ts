/** The one text node of an element that React knows as empty and so leaves alone. */
export function textNodeOf(element: Element): Text {
  if (!element.firstChild) element.append('');
  return element.firstChild as Text;
}
