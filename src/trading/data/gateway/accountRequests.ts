import { getUrlWithParams, type UrlParameters } from './gatewayUrls';
import { fetchData } from './requests';
import { type GatewayAccount } from './useGatewayAccount';

/** URL template parameters, except those that identify the account. */
type AdditionalParameters<Template extends string> = Omit<UrlParameters<Template>, 'server' | 'accountId'>;

/** Returns the full URL for an account resource. */
export const buildAccountUrl = <Template extends string>(
  { gateway, server, id }: Pick<GatewayAccount, 'gateway' | 'server' | 'id'>,
  template: Template,
  parameters?: AdditionalParameters<Template>,
): string =>
  gateway.uri + getUrlWithParams(template, { ...parameters, server, accountId: id } as UrlParameters<Template>);

/** Fetches an account resource. Validate the response with a function from `responseParsers.ts`. */
export const fetchAccountResource = <Template extends string>(
  account: Omit<GatewayAccount, 'fund'>,
  template: Template,
  parameters: AdditionalParameters<Template>,
  signal?: AbortSignal,
): Promise<unknown> => fetchData(buildAccountUrl(account, template, parameters), account.getAccessToken, signal);
