import type * as Format from '@testing-library/react-native/build/helpers/format-element';
import type * as Texts from './getTextsOnScreen';

const format = jest.requireActual<typeof Format>('@testing-library/react-native/build/helpers/format-element');
const { formatJson } = format;

/** What a failed query tells besides its reason: the words on the screen, in place of 2,000 lines of its tree. */
function formatTextsOnScreen() {
  const { getTextsOnScreen } = jest.requireActual<typeof Texts>('./getTextsOnScreen');
  return `On the screen: ${getTextsOnScreen().join(' | ')}`;
}

// `screen.debug()` hands in options, and still prints the tree.
const formatTextsOrTree: typeof formatJson = (tree, options) =>
  options ? formatJson(tree, options) : formatTextsOnScreen();
Object.assign(format, { formatJson: formatTextsOrTree });
