import type * as Format from '@testing-library/react-native/build/helpers/format-element';
import type * as Texts from './textsOnScreen';

const format = jest.requireActual<typeof Format>('@testing-library/react-native/build/helpers/format-element');
const { formatJson } = format;

/** What a failed query tells besides its reason: the words on the screen, in place of 2,000 lines of its tree. */
function wordsOnScreen() {
  const { textsOnScreen } = jest.requireActual<typeof Texts>('./textsOnScreen');
  return `On the screen: ${textsOnScreen().join(' | ')}`;
}

// `screen.debug()` hands in options, and still prints the tree.
const wordsOrTree: typeof formatJson = (tree, options) => (options ? formatJson(tree, options) : wordsOnScreen());
Object.assign(format, { formatJson: wordsOrTree });
