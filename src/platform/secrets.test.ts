import { redactSecrets, registerSecret } from './secrets';

test('removes access tokens from all parts of an error report', () => {
  registerSecret('sbx_opaque');
  expect(
    redactSecrets({
      message: 'GET /a?access_token=q1&page=2 with Bearer b1 failed, {"accessToken":"j1"}',
      stack: 'at send (sbx_opaque)\nat eyJhbGci.eyJzdWIi.c2ln',
      extra: { password: 'hunter2', idTokenClaims: { sub: '7' }, ids: ['1', 'sbx_opaque'], status: 401 },
    }),
  ).toEqual({
    message: 'GET /a?access_token=[removed]&page=2 with [removed] failed, {"accessToken":"[removed]"}',
    stack: 'at send ([removed])\nat [removed]',
    extra: { password: '[removed]', idTokenClaims: '[removed]', ids: ['1', '[removed]'], status: 401 },
  });
});

test('removes the numbers and images of cards and bank accounts from an error report', () => {
  expect(
    redactSecrets({
      message:
        'Card 4111 1111 1111 1111 and DE89 3704 0044 0532 0130 00 refused at 1772625600000, order 4111111111111112',
      card: { cvv: '123', cardNumber: '1', nonce: 'n', lastFour: '1111', encodedFirstSide: 'iVBOR' },
      picture: `data:image/png;base64,${'iVBORw0KGgo'.repeat(40)}`,
    }),
  ).toEqual({
    message: 'Card [removed] and [removed] refused at 1772625600000, order 4111111111111112',
    card: {
      cvv: '[removed]',
      cardNumber: '[removed]',
      nonce: '[removed]',
      lastFour: '1111',
      encodedFirstSide: '[removed]',
    },
    picture: 'data:image/png;base64,[removed]',
  });
});
