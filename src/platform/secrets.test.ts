import { markSecret, withoutSecrets } from './secrets';

test('reports keep what happened and lose tokens, wherever they stand', () => {
  markSecret('sbx_opaque');
  expect(
    withoutSecrets({
      message: 'GET /a?access_token=q1&page=2 with Bearer b1 failed, {"accessToken":"j1"}',
      stack: 'at send (sbx_opaque)\nat eyJhbGci.eyJzdWIi.c2ln',
      extra: { idTokenClaims: { sub: '7' }, ids: ['1', 'sbx_opaque'], status: 401 },
    }),
  ).toEqual({
    message: 'GET /a?access_token=[removed]&page=2 with [removed] failed, {"accessToken":"[removed]"}',
    stack: 'at send ([removed])\nat [removed]',
    extra: { idTokenClaims: '[removed]', ids: ['1', '[removed]'], status: 401 },
  });
});
