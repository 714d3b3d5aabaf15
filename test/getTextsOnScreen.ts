import { screen } from '@testing-library/react-native';
import { type ReactTestRendererJSON } from 'react-test-renderer';

/** What can be read or heard, in its order: each text as a whole, names, and what stands in fields. */
export const getTextsOnScreen = () => collectTexts(screen.toJSON()).filter((text) => text.trim());

type RenderedNode = ReactTestRendererJSON | string;

function collectTexts(drawn: RenderedNode | RenderedNode[] | null): string[] {
  if (Array.isArray(drawn)) return drawn.flatMap(collectTexts);
  if (!drawn || typeof drawn === 'string' || drawn.props['aria-hidden']) return [];
  const { 'aria-label': name, value, placeholder } = drawn.props as Record<string, unknown>;
  const own = [name, value, placeholder].filter((text) => typeof text === 'string');
  return [...own, ...(drawn.type === 'Text' ? [getTextContent(drawn)] : collectTexts(drawn.children))];
}

const getTextContent = (drawn: RenderedNode): string =>
  typeof drawn === 'string' ? drawn : (drawn.children ?? []).map(getTextContent).join('');
