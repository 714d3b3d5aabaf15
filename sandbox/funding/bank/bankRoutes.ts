/*
 * Connects the HTTP routes for bank accounts to the functions that do the work. An account can
 * arrive in three ways: added directly, held until the customer approves it, or taken from a
 * bank-linking session. The first two share parseBankAccountRequest and so apply the same rules.
 * Failures are thrown as errors and not returned as responses here.
 */
import { NotFoundError } from '../../broker/accountBooks';
import type { RouteContext } from '../../world/world';
import { getFundingConfig } from '../fundingCustomer';
import { FundingApiError } from '../fundingApiError';
import { buildBankAccountResponse, getBankAccounts } from './accounts';
import { getApprovalStatus, requestBankAccountApproval } from './bankAccountApproval';
import { countries } from './countries';
import { parseBankAccountRequest } from './bankAccountCreation';
import { addLinkedAccounts, createLinkToken } from './bankLink';
import { findRegisteredBank } from './registeredBanks';
import { parseBankStatement, type UploadedFile } from './statement';

interface BankAccountRoute {
  Params: { id: string };
}

export function registerBankRoutes({ app, world }: RouteContext) {
  // Looks the accounts up at each use, so no handler holds on to a list from the time of
  // registration.
  const accounts = () => getBankAccounts(world);

  app.get('/v1/countries/', async () => countries);

  app.get<{ Params: { type: string; identifier: string } }>('/v1/bank/blis/:type/:identifier', async ({ params }) => {
    const bank = findRegisteredBank(params.type, params.identifier);
    if (!bank) throw new NotFoundError(`No bank is registered as ${params.identifier}`);
    return { name: bank.name, address: bank.address };
  });

  app.get('/v1/bank/bank-accounts', async () => ({ accounts: accounts().list().map(buildBankAccountResponse) }));

  app.get<BankAccountRoute>('/v1/bank/bank-accounts/:id', async ({ params }) => {
    const account = accounts().get(params.id);
    // Statements are added separately here, while the list route returns the common response
    // alone.
    return { ...buildBankAccountResponse(account), account_statements: account.account_statements };
  });

  app.post('/v1/bank/bank-accounts', async ({ headers, body }, reply) => {
    // The comparison ignores case, so "Hub" matches too. A missing header becomes the text
    // "undefined" and does not match.
    const isHub = String(headers.source).toLowerCase() === 'hub';
    if (isHub && getFundingConfig(world).bankAccounts?.isMfaEnabled) throw new FundingApiError(1003);
    // Parsing throws before add is called, so an invalid request leaves the accounts unchanged.
    return reply.code(201).send(buildBankAccountResponse(accounts().add(parseBankAccountRequest(world, body))));
  });

  app.put<BankAccountRoute & { Body: { account_statement?: UploadedFile } | undefined }>(
    '/v1/bank/bank-accounts/:id',
    async ({ params, body }) => {
      const account = accounts().get(params.id);
      const { name = '', data = '' } = body?.account_statement ?? {};
      // The statement is parsed before the push, so one that fails to parse is not attached.
      // Earlier statements are kept.
      account.account_statements.push(parseBankStatement({ name, data }));
      return { ...buildBankAccountResponse(account), account_statements: account.account_statements };
    },
  );

  // Validates before storing, so the customer is never asked to approve a malformed account. The
  // page address uses the host of this request.
  app.post('/v1/bank/bank-accounts-rar-init', async (request) =>
    requestBankAccountApproval(world, parseBankAccountRequest(world, request.body), `http://${request.host}`),
  );

  app.get<BankAccountRoute>('/v1/bank/bank-accounts-rar-status/:id', async ({ params }) =>
    getApprovalStatus(world, params.id),
  );

  app.post('/v2/plaid/link_token', async ({ body }) => createLinkToken(world, body));

  // The app sends the public token and the IDs of the accounts it wants. Accounts of the session
  // that are not named are dropped.
  app.post('/v2/plaid', async ({ body }) => ({
    accounts: addLinkedAccounts(world, body).map(buildBankAccountResponse),
  }));
}
