import { getTextContent } from '@testing-library/react-native/build/helpers/text-content';
import { createElement } from 'react';
import type * as Renderer from 'react-test-renderer';

/**
 * Shortens the output for an element in a failed expectation. Otherwise, jest would print all of React's internal data,
 * which takes seconds.
 */
function toJSON(this: Renderer.ReactTestInstance) {
  const { testID, 'aria-label': name } = this.props as { testID?: string; 'aria-label'?: string };
  const props = { testID, 'aria-label': name };
  return { $$typeof: Symbol.for('react.test.json'), type: String(this.type), props, children: [getTextContent(this)] };
}

// Loads the renderer only when the test does, because getRenderedComponents.ts has to run before that.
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
