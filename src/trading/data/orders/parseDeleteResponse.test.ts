/*
 * Checks which responses to a cancellation count as success and which ID they yield: the one in
 * the response or, failing that, the requested ID 5.
 */
import { parseDeleteResponse } from './parseDeleteResponse';

test.each<[response: unknown, status: number, id: string | undefined]>([
  [{ id: '7', transactionId: '8' }, 200, '7'],
  [{ transactionId: '8', message: 'Done' }, 200, '5'],
  [{}, 200, '5'],
  [{ message: null }, 200, '5'],
  [undefined, 204, '5'],
  [undefined, 200, undefined],
  [{ message: 'MARKET_CLOSED' }, 200, undefined],
  [[], 200, undefined],
  [null, 200, undefined],
  ['OK', 200, undefined],
])('when an order is cancelled, the response %j with status %i returns the order ID %s', (data, status, id) => {
  const parseId = () => parseDeleteResponse({ status, data, headers: new Headers() }, '5').id;
  // An undefined ID in the table marks a response that must throw.
  if (id) expect(parseId()).toBe(id);
  else expect(parseId).toThrow(expect.objectContaining({ code: 'ERR_UNREADABLE' }));
});
