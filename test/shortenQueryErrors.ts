import type * as Format from '@testing-library/react-native/build/helpers/format-element';
import type * as Texts from './getTextsOnScreen';

const format = jest.requireActual<typeof Format>('@testing-library/react-native/build/helpers/format-element');
const { formatJson } = format;

/**
 * Returns the text on the screen for the error message of a failed query, instead of 2,000 lines with the element tree.
 */
function formatTextsOnScreen() {
  const { getTextsOnScreen } = jest.requireActual<typeof Texts>('./getTextsOnScreen');
  return `On the screen: ${getTextsOnScreen().join(' | ')}`;
}

// `screen.debug()` passes options, so it still prints the element tree.
const formatTextsOrTree: typeof formatJson = (tree, options) =>
  options ? formatJson(tree, options) : formatTextsOnScreen();
Object.assign(format, { formatJson: formatTextsOrTree });
