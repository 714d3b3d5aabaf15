import * as v from 'valibot';
import { perScene, type World } from '../../world/world';
import { newSecret } from '../../world/tokens';
import { configOf, userOf } from '../customer';
import { FundingRefusal, type RefusalCode } from '../refusals';
import { type BankAccount, bankAccountsOf } from './accounts';
import { banks } from './registry';

/** An account that the customer chose on the bank link's page. */
export interface LinkedAccount {
  id: string;
  name: string;
  number: string;
  /** The last digits as the customer knows them: some banks give another number in place of the real one. */
  mask: string;
  type: 'checking' | 'savings';
  /** Another than the customer. */
  owner?: string;
}

export interface Institution {
  id: string;
  name: string;
}

interface Run {
  institution: Institution;
  accounts: LinkedAccount[];
  refusal?: { code: RefusalCode; reason?: string };
}

interface LinkState {
  /** By the token that opens one run: the login that it renews, if any. */
  tokens: Map<string, string | undefined>;
  /** By the public token in which a run ended. */
  runs: Map<string, Run>;
  /** Bank accounts whose login has run out, by their ids. */
  expired: Set<number>;
}

export const linkOf = perScene((): LinkState => ({ tokens: new Map(), runs: new Map(), expired: new Set() }));

const accountOfItem = (world: World, item: string) =>
  bankAccountsOf(world)
    .list()
    .find(({ item_id }) => item_id === item);

export function createLinkToken(world: World, body: unknown) {
  const { item_id: item } = (body ?? {}) as { item_id?: string };
  if (!configOf(world).bankAccounts?.isPlaidEnabled) throw new FundingRefusal(1004);
  if (item !== undefined && !accountOfItem(world, item)) throw new FundingRefusal(1004);
  const token = newSecret();
  linkOf(world).tokens.set(token, item);
  return { link_token: token };
}

/** A login that was renewed counts for all accounts that came by it. */
export function renewLogin(world: World, item: string) {
  for (const { item_id, account_id } of bankAccountsOf(world).list())
    if (item_id === item) linkOf(world).expired.delete(account_id);
}

const linking = v.object({
  public_token: v.string(),
  accounts: v.array(v.object({ id: v.string() })),
});

/** Turns the accounts of a run into bank accounts of the customer. A public token serves once. */
export function linkAccounts(world: World, body: unknown): BankAccount[] {
  const request = v.safeParse(linking, body);
  const { runs } = linkOf(world);
  const run = request.success ? runs.get(request.output.public_token) : undefined;
  if (!request.success || !run) throw new FundingRefusal(1005);
  runs.delete(request.output.public_token);
  const { institution, refusal } = run;
  if (refusal) throw new FundingRefusal(refusal.code, refusal.reason ? { error_code: refusal.reason } : {});

  const { user_id, full_name } = userOf(world);
  const chosen = new Set(request.output.accounts.map(({ id }) => id));
  const item_id = `item-${run.accounts[0]?.id}`;
  return run.accounts
    .filter(({ id }) => chosen.has(id))
    .map(({ number, mask, type, owner }) =>
      bankAccountsOf(world).add({
        status: owner === undefined ? 'e_verified' : 'unconfirmed',
        currency: 'USD',
        bank: { ...banks.prairie, name: institution.name },
        account_number: number,
        mask,
        institution_id: institution.id,
        item_id,
        discriminator: 'plaid',
        bank_account_type: type,
        party: { full_name: owner ?? full_name },
        user_id: String(user_id),
        account_statements: [],
      }),
    );
}
