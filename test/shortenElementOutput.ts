import { getTextContent } from '@testing-library/react-native/build/helpers/text-content';
import { createElement } from 'react';
import type * as Renderer from 'react-test-renderer';

/** What a failed expectation prints of an element: else it would be all that React knows, for seconds at each look. */
function toJSON(this: Renderer.ReactTestInstance) {
  const { testID, 'aria-label': name } = this.props as { testID?: string; 'aria-label'?: string };
  const props = { testID, 'aria-label': name };
  return { $$typeof: Symbol.for('react.test.json'), type: String(this.type), props, children: [getTextContent(this)] };
}

// Not before a test asks for it: whoever listens to React has to be there first.
jest.doMock('react-test-renderer', () => {
  const renderer = jest.requireActual<typeof Renderer>('react-test-renderer');
  let rendered!: Renderer.ReactTestRenderer;
  renderer.act(() => {
    rendered = renderer.create(createElement('View'));
  });
  Object.assign(Object.getPrototypeOf(rendered.root) as object, { toJSON });
  renderer.act(() => rendered.unmount());
  return renderer;
});
