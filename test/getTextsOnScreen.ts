/*
 * Walks the rendered tree from top to bottom and drops blank texts at the end.
 */
import { screen } from '@testing-library/react-native';
import { type ReactTestRendererJSON } from 'react-test-renderer';

/** Returns everything that users can read or hear, in order: text, accessible names and field contents. */
export const getTextsOnScreen = () => collectTexts(screen.toJSON()).filter((text) => text.trim());

type RenderedNode = ReactTestRendererJSON | string;

function collectTexts(node: RenderedNode | RenderedNode[] | null): string[] {
  if (Array.isArray(node)) return node.flatMap(collectTexts);
  // A hidden node is skipped with everything below it. Strings count only inside a Text element,
  // where getTextContent reads them.
  if (!node || typeof node === 'string' || node.props['aria-hidden']) return [];
  const { 'aria-label': name, value, placeholder } = node.props as Record<string, unknown>;
  const ownTexts = [name, value, placeholder].filter((text) => typeof text === 'string');
  // Nested Text elements form one string: "Buy " followed by a nested "2" gives "Buy 2", not two
  // entries.
  return [...ownTexts, ...(node.type === 'Text' ? [getTextContent(node)] : collectTexts(node.children))];
}

const getTextContent = (node: RenderedNode): string =>
  typeof node === 'string' ? node : (node.children ?? []).map(getTextContent).join('');
