/*
 * Covers a missing response, a missing ID and a null ID; 0 is a valid ID.
 */
import { requirePaymentId } from './requirePaymentId';

test('throws an error if the response to a payment has no payment ID', () => {
  for (const response of [undefined, {}, { id: null }])
    expect(() => requirePaymentId(response)).toThrow('contains no payment ID');
  expect(requirePaymentId({ id: 0 })).toEqual({ id: 0 });
});
