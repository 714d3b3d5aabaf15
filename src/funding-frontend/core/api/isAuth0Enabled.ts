import { cookies } from '~/platform/cookies';

/** Whether users sign in with the identity provider. A cookie can disable this. */
export const isAuth0Enabled = () => cookies.get('A0EXP_OVERRIDE') !== 'false';
