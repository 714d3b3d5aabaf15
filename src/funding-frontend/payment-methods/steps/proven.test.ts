/*
 * Calls `proven` with and without a usable id; 0 counts as an id.
 */
import { proven } from './proven';

test('only an answer that names a payment proves it', () => {
  for (const answer of [undefined, {}, { id: null }]) expect(() => proven(answer)).toThrow('names no payment');
  expect(proven({ id: 0 })).toEqual({ id: 0 });
});
