import { requirePaymentId } from './requirePaymentId';

test('requires a payment ID in the response', () => {
  for (const answer of [undefined, {}, { id: null }])
    expect(() => requirePaymentId(answer)).toThrow('names no payment');
  expect(requirePaymentId({ id: 0 })).toEqual({ id: 0 });
});
