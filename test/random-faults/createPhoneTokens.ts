import { now, wait } from '~/platform/clock';
import { type SandboxControl } from '~sandbox';

/** A phone's host gives out each token until it ends, and one that was refused for a moment longer. A new one takes time. */
export function createPhoneTokens(control: SandboxControl) {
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
