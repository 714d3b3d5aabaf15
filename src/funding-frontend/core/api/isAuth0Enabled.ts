import { cookies } from '~/platform/cookies';

/** Whether users sign in at the identity provider. A page of the browser may have turned that off. */
export const isAuth0Enabled = () => cookies.get('A0EXP_OVERRIDE') !== 'false';
