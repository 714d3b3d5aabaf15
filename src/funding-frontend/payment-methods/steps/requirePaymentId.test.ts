import { requirePaymentId } from './requirePaymentId';

test('requires a payment ID in the response', () => {
  for (const response of [undefined, {}, { id: null }])
    expect(() => requirePaymentId(response)).toThrow('names no payment');
  expect(requirePaymentId({ id: 0 })).toEqual({ id: 0 });
});
