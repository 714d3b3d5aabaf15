import { InlineNotificationStatus } from '~/design-system/funding';
import { type FundingTradingAccount } from '../accounts/FundingTradingAccount';
import { type TransferMethod } from '../accounts/TransferMethod';

/** The places in the funding screens at which a message is aimed. */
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
  /** "ERROR", "WARNING" or "SUCCESS" in any letter case; anything else informs. */
  type?: string;
  title?: MessageDescriptor;
  message?: MessageDescriptor;
  action?: { label?: MessageDescriptor; url?: string };
  /** False blocks the step on which the message shows. */
  isEnabled?: boolean;
  /** Kinds of account; without the list the message is for all. */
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

const isForAccount = ({ accountType }: InstantMessageEntry, account: Account | null | undefined) =>
  !accountType ||
  (!!account && [account.discriminator, ...(account.account_type ?? [])].some((kind) => accountType.includes(kind)));

/** The message for a place: the platform's own or else that for all. If the account rules out one, there is none. */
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
  return entry && (type === InstantMessageType.GENERAL || isForAccount(entry, account)) ? entry : undefined;
}

const statusByMessageType: Record<string, InlineNotificationStatus> = {
  ERROR: InlineNotificationStatus.Error,
  WARNING: InlineNotificationStatus.Warning,
  SUCCESS: InlineNotificationStatus.Success,
};

export const getInstantMessageStatus = (type = '') =>
  statusByMessageType[type.toUpperCase()] ?? InlineNotificationStatus.Informational;

/** A descriptor with both parts; the server may leave one empty. */
export const toCompleteMessage = (text: MessageDescriptor | undefined) =>
  text?.id && text.defaultMessage ? { id: text.id, defaultMessage: text.defaultMessage } : undefined;

/** The link of a message, when it has a text and leads somewhere. */
export function getMessageAction({ action }: InstantMessageEntry) {
  const label = toCompleteMessage(action?.label);
  return label && action?.url ? { label, url: action.url } : undefined;
}
