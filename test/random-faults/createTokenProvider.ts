import { now, wait } from '~/platform/clock';
import { type SandboxControl } from '~sandbox';

/**
 * Simulates how a phone's host provides tokens. The same token is returned until it expires, or for another second
 * after it was rejected. Requesting a new token takes a moment.
 */
export function createTokenProvider(control: SandboxControl) {
  let token: Promise<string> | undefined;
  let renewAt = 0;
  const requestToken = async () => {
    await wait(400);
    return control.token({ seconds: 20 }).accessToken;
  };
  return {
    getAccessToken: () => {
      if (!token || now() >= renewAt) {
        token = requestToken();
        renewAt = now() + 20_500;
      }
      return token;
    },
    refuseTokens: () => {
      control.refuseTokens();
      renewAt = Math.min(renewAt, now() + 1000);
    },
  };
}
