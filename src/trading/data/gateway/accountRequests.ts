import { getUrlWithParams, type UrlParameters } from './gatewayUrls';
import { fetchData } from './requests';
import { type GatewayAccount } from './useGatewayAccount';

/** A template's parameters beside those that name the account. */
type AdditionalParameters<Template extends string> = Omit<UrlParameters<Template>, 'server' | 'accountId'>;

/** The whole address of one of an account's resources. */
export const buildAccountUrl = <Template extends string>(
  { gateway, server, id }: Pick<GatewayAccount, 'gateway' | 'server' | 'id'>,
  template: Template,
  parameters?: AdditionalParameters<Template>,
): string =>
  gateway.uri + getUrlWithParams(template, { ...parameters, server, accountId: id } as UrlParameters<Template>);

/** Reads one of an account's resources. What came is for `responseParsers.ts` to say. */
export const fetchAccountResource = <Template extends string>(
  account: Omit<GatewayAccount, 'fund'>,
  template: Template,
  parameters: AdditionalParameters<Template>,
  signal?: AbortSignal,
): Promise<unknown> => fetchData(buildAccountUrl(account, template, parameters), account.getAccessToken, signal);
