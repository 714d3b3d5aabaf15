import { Unknown } from '../../broker/books';
import type { Place } from '../../world/world';
import { configOf } from '../customer';
import { FundingRefusal } from '../refusals';
import { bankAccountsOf, tellAccount } from './accounts';
import { approvalStatus, askForApproval } from './approval';
import { countries } from './countries';
import { accountFrom } from './creation';
import { createLinkToken, linkAccounts } from './link';
import { findBank } from './registry';
import { keepStatement, type SentFile } from './statement';

interface Named {
  Params: { id: string };
}

/** The customer's bank accounts: by form, by the bank link, and their statements. */
export function bankRoutes({ app, world }: Place) {
  const accounts = () => bankAccountsOf(world);

  app.get('/v1/countries/', async () => countries);

  app.get<{ Params: { type: string; identifier: string } }>('/v1/bank/blis/:type/:identifier', async ({ params }) => {
    const bank = findBank(params.type, params.identifier);
    if (!bank) throw new Unknown(`No bank is registered as ${params.identifier}`);
    return { name: bank.name, address: bank.address };
  });

  app.get('/v1/bank/bank-accounts', async () => ({ accounts: accounts().list().map(tellAccount) }));

  app.get<Named>('/v1/bank/bank-accounts/:id', async ({ params }) => {
    const account = accounts().get(params.id);
    return { ...tellAccount(account), account_statements: account.account_statements };
  });

  app.post('/v1/bank/bank-accounts', async ({ headers, body }, reply) => {
    const isHub = String(headers.source).toLowerCase() === 'hub';
    if (isHub && configOf(world).bankAccounts?.isMfaEnabled) throw new FundingRefusal(1003);
    return reply.code(201).send(tellAccount(accounts().add(accountFrom(world, body))));
  });

  app.put<Named & { Body: { account_statement?: SentFile } | undefined }>(
    '/v1/bank/bank-accounts/:id',
    async ({ params, body }) => {
      const account = accounts().get(params.id);
      const { name = '', data = '' } = body?.account_statement ?? {};
      account.account_statements.push(keepStatement({ name, data }));
      return { ...tellAccount(account), account_statements: account.account_statements };
    },
  );

  app.post('/v1/bank/bank-accounts-rar-init', async (request) =>
    askForApproval(world, accountFrom(world, request.body), `http://${request.host}`),
  );

  app.get<Named>('/v1/bank/bank-accounts-rar-status/:id', async ({ params }) => approvalStatus(world, params.id));

  app.post('/v2/plaid/link_token', async ({ body }) => createLinkToken(world, body));

  app.post('/v2/plaid', async ({ body }) => ({ accounts: linkAccounts(world, body).map(tellAccount) }));
}
