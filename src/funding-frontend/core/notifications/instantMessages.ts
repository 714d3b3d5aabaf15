import { InlineNotificationStatus } from '~/design-system/funding';
import { type FundingTradingAccount } from '../accounts/FundingTradingAccount';
import { type TransferMethod } from '../accounts/TransferMethod';

/** Parts of the funding screens for which the server can provide a message. */
export const InstantMessageType = {
  GENERAL: 'general',
  DEPOSIT: 'deposit',
  WITHDRAW: 'withdraw',
  TRANSFER_FROM: 'transferFrom',
  TRANSFER_TO: 'transferTo',
} as const;
export type InstantMessageType = (typeof InstantMessageType)[keyof typeof InstantMessageType];

type MessageDescriptor = { id?: string; defaultMessage?: string };

export type InstantMessageEntry = {
  /** "ERROR", "WARNING" or "SUCCESS", case-insensitive. Other values are shown as information. */
  type?: string;
  title?: MessageDescriptor;
  message?: MessageDescriptor;
  action?: { label?: MessageDescriptor; url?: string };
  /** If false, the next step is blocked. */
  isEnabled?: boolean;
  /** Account types to which the message applies. Defaults to all types. */
  accountType?: string[];
};

type MessagesByMethod = { [method in TransferMethod]?: InstantMessageEntry };
type PlatformMessages = {
  general?: InstantMessageEntry;
  transferFrom?: InstantMessageEntry;
  transferTo?: InstantMessageEntry;
  deposit?: MessagesByMethod;
  withdraw?: MessagesByMethod;
};
export type InstantMessages = { [platform in 'ios' | 'android' | 'web' | 'all']?: PlatformMessages };

type Account = Pick<FundingTradingAccount, 'discriminator' | 'account_type'>;
type MessageTarget = {
  platform: 'ios' | 'android' | 'web';
  type: InstantMessageType;
  method?: TransferMethod;
  account?: Account | null;
};

const appliesToAccount = ({ accountType }: InstantMessageEntry, account: Account | null | undefined) =>
  !accountType ||
  (!!account && [account.discriminator, ...(account.account_type ?? [])].some((kind) => accountType.includes(kind)));

/**
 * Returns the server's message about a part of a flow. A message for the user's platform takes precedence over one for
 * all platforms. If the message doesn't apply to the account, returns undefined instead of trying another one.
 */
export function getInstantMessage(
  messages: InstantMessages | null | undefined,
  { platform, type, method, account }: MessageTarget,
): InstantMessageEntry | undefined {
  const getEntry = (key: keyof InstantMessages) => {
    const entryOrMethodEntries = messages?.[key]?.[type];
    if (type !== InstantMessageType.DEPOSIT && type !== InstantMessageType.WITHDRAW)
      return entryOrMethodEntries as InstantMessageEntry | undefined;
    return method && (entryOrMethodEntries as MessagesByMethod | undefined)?.[method];
  };
  const entry = getEntry(platform) ?? getEntry('all');
  return entry && (type === InstantMessageType.GENERAL || appliesToAccount(entry, account)) ? entry : undefined;
}

const statusByMessageType: Record<string, InlineNotificationStatus> = {
  ERROR: InlineNotificationStatus.Error,
  WARNING: InlineNotificationStatus.Warning,
  SUCCESS: InlineNotificationStatus.Success,
};

export const getInstantMessageStatus = (type = '') =>
  statusByMessageType[type.toUpperCase()] ?? InlineNotificationStatus.Informational;

/** Returns undefined unless the message has both an ID and a default text. The server may leave either empty. */
export const getMessageIfComplete = (text: MessageDescriptor | undefined) =>
  text?.id && text.defaultMessage ? { id: text.id, defaultMessage: text.defaultMessage } : undefined;

/** Returns the link of the message if it has both a label and a URL. */
export function getMessageAction({ action }: InstantMessageEntry) {
  const label = getMessageIfComplete(action?.label);
  return label && action?.url ? { label, url: action.url } : undefined;
}
