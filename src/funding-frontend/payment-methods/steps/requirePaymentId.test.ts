import { requirePaymentId } from './requirePaymentId';

test('only an answer that names a payment proves it', () => {
  for (const answer of [undefined, {}, { id: null }])
    expect(() => requirePaymentId(answer)).toThrow('names no payment');
  expect(requirePaymentId({ id: 0 })).toEqual({ id: 0 });
});
