/*
 * Keeps the browser session in two cookies and moves the user to the login, agreements or email
 * verification page. Writing and removing a token always touch both cookies, whereas reading takes
 * the first one that has a value. The login state is derived from the cookies on each call, so
 * nothing is cached here.
 */
import { cookies } from '~/platform/cookies';
import { now } from '~/platform/clock';
import { page } from '~/platform/page';
import { uuid } from '~/platform/random';
import {
  COOKIE_A0DEVICE_ID,
  COOKIE_A0EXP_OVERRIDE,
  COOKIE_FUNDING_API_TOKEN,
  COOKIE_TRADE_SSO_TOKEN,
  LOGIN_URL,
  TORVEK_DOMAIN,
} from '../settings/constants';

/** The sign-in of browser pages that keep their token in a cookie. */
export const getToken = () =>
  Promise.resolve(cookies.get(COOKIE_TRADE_SSO_TOKEN) || cookies.get(COOKIE_FUNDING_API_TOKEN));

const tokenCookies = [COOKIE_TRADE_SSO_TOKEN, COOKIE_FUNDING_API_TOKEN];

export const setToken = (token: string) => tokenCookies.forEach((name) => cookies.set(name, token));

export const removeToken = () => tokenCookies.forEach((name) => cookies.remove(name));

export const isLoggedIn = async () => !!(await getToken());

export const isAuth0Enabled = () => Promise.resolve(cookies.get(COOKIE_A0EXP_OVERRIDE) !== 'false');

/**
 * Both tokens are removed before the navigation, so that `isLoggedIn` no longer finds the old
 * session.
 */
export function redirectToLoginPage() {
  removeToken();
  page.replace(LOGIN_URL);
}

export const redirectToAgreementsPage = () =>
  page.replace(`${TORVEK_DOMAIN}/openacct/#/client-details/agreements?next=/`);

export const redirectToVerifyEmailPage = () => page.replace(`${TORVEK_DOMAIN}/client/verify-email`);

const yearMs = 365 * 86_400_000;

/**
 * An existing ID keeps its value and expiry. Only a missing one is created, for 365 days.
 */
export function setA0DeviceIDCookie() {
  if (!cookies.get(COOKIE_A0DEVICE_ID)) cookies.set(COOKIE_A0DEVICE_ID, uuid(), { expires: new Date(now() + yearMs) });
}
