import * as v from 'valibot';
import { defineSceneState, type World } from '../../world/world';
import { createSecret } from '../../world/accessTokens';
import { getFundingConfig, getFundingUser } from '../fundingCustomer';
import { FundingApiError, type FundingErrorCode } from '../fundingApiError';
import { type BankAccount, getBankAccounts } from './accounts';
import { registeredBanks } from './registeredBanks';

/** Account that the customer selected on the bank-linking page. */
export interface LinkedAccount {
  id: string;
  name: string;
  number: string;
  /**
   * Last digits of the account number that the customer knows. Some banks return a substitute number, so `number` may
   * end in different digits.
   */
  mask: string;
  type: 'checking' | 'savings';
  /** Name of the owner, unless it is the customer. */
  owner?: string;
}

export interface Institution {
  id: string;
  name: string;
}

interface BankLinkSession {
  institution: Institution;
  accounts: LinkedAccount[];
  refusal?: { code: FundingErrorCode; reason?: string };
}

interface BankLinkState {
  /**
   * Tokens that open the bank-linking page. The value is the ID of the login to renew, or undefined for a new login.
   */
  tokens: Map<string, string | undefined>;
  /** Completed bank-linking sessions by public token. */
  sessions: Map<string, BankLinkSession>;
  /** IDs of bank accounts with an expired login. */
  expiredAccountIds: Set<number>;
}

export const getBankLinkState = defineSceneState((): BankLinkState => ({
  tokens: new Map(),
  sessions: new Map(),
  expiredAccountIds: new Set(),
}));

const findAccountByItemId = (world: World, item: string) =>
  getBankAccounts(world)
    .list()
    .find(({ item_id }) => item_id === item);

export function createLinkToken(world: World, body: unknown) {
  const { item_id: item } = (body ?? {}) as { item_id?: string };
  if (!getFundingConfig(world).bankAccounts?.isPlaidEnabled) throw new FundingApiError(1004);
  if (item !== undefined && !findAccountByItemId(world, item)) throw new FundingApiError(1004);
  const token = createSecret();
  getBankLinkState(world).tokens.set(token, item);
  return { link_token: token };
}

/** Renews the login for all bank accounts that were linked with it. */
export function renewBankLogin(world: World, item: string) {
  for (const { item_id, account_id } of getBankAccounts(world).list())
    if (item_id === item) getBankLinkState(world).expiredAccountIds.delete(account_id);
}

const linkRequestSchema = v.object({
  public_token: v.string(),
  accounts: v.array(v.object({ id: v.string() })),
});

/** Adds the accounts selected in a bank-linking session. Each public token can be used only once. */
export function addLinkedAccounts(world: World, body: unknown): BankAccount[] {
  const request = v.safeParse(linkRequestSchema, body);
  const { sessions } = getBankLinkState(world);
  const session = request.success ? sessions.get(request.output.public_token) : undefined;
  if (!request.success || !session) throw new FundingApiError(1005);
  sessions.delete(request.output.public_token);
  const { institution, refusal } = session;
  if (refusal) throw new FundingApiError(refusal.code, refusal.reason ? { error_code: refusal.reason } : {});

  const { user_id, full_name } = getFundingUser(world);
  const chosen = new Set(request.output.accounts.map(({ id }) => id));
  const item_id = `item-${session.accounts[0]?.id}`;
  return session.accounts
    .filter(({ id }) => chosen.has(id))
    .map(({ number, mask, type, owner }) =>
      getBankAccounts(world).add({
        status: owner === undefined ? 'e_verified' : 'unconfirmed',
        currency: 'USD',
        bank: { ...registeredBanks.prairie, name: institution.name },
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
