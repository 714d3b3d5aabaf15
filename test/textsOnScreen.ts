import { screen } from '@testing-library/react-native';
import { type ReactTestRendererJSON } from 'react-test-renderer';

/** What can be read or heard, in its order: each text as a whole, names, and what stands in fields. */
export const textsOnScreen = () => textsIn(screen.toJSON()).filter((text) => text.trim());

type Drawn = ReactTestRendererJSON | string;

function textsIn(drawn: Drawn | Drawn[] | null): string[] {
  if (Array.isArray(drawn)) return drawn.flatMap(textsIn);
  if (!drawn || typeof drawn === 'string' || drawn.props['aria-hidden']) return [];
  const { 'aria-label': name, value, placeholder } = drawn.props as Record<string, unknown>;
  const own = [name, value, placeholder].filter((text) => typeof text === 'string');
  return [...own, ...(drawn.type === 'Text' ? [contentOf(drawn)] : textsIn(drawn.children))];
}

const contentOf = (drawn: Drawn): string =>
  typeof drawn === 'string' ? drawn : (drawn.children ?? []).map(contentOf).join('');
