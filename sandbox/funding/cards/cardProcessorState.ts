import { createSecret } from '../../world/accessTokens';
import { defineSceneState } from '../../world/world';
import type { CardMethod } from '../methods';
import type { PaidCard } from '../savedCards';

export type CardProcessor = Exclude<CardMethod, 'card_refund'>;

export type PaymentCard = Omit<PaidCard, 'currency'>;

/** Outcome of a simulated card payment. "secure" requests 3-D Secure. */
export type CardDecision = 'approve' | 'decline' | 'secure';

export interface CardFrameSession {
  processor: CardProcessor;
  /** Deposit that is paid in the card frame itself, with the saved card if one was selected. */
  deposit?: { reference: string; card?: PaymentCard };
}

/** Single-use token that the app receives instead of the card number. */
export interface CardToken {
  card: PaymentCard;
  decision: CardDecision;
  /** Amount confirmed through 3-D Secure. */
  confirmedAmount?: string;
}

/** 3-D Secure challenge for a deposit. `passed` is undefined while it is pending. */
export interface CardChallenge {
  reference: string;
  card: PaymentCard;
  passed?: boolean;
}

/** State of the card processors. Card numbers and security codes are never stored. */
export const getCardProcessorState = defineSceneState(() => ({
  sessions: new Map<string, CardFrameSession>(),
  tokens: new Map<string, CardToken>(),
  challenges: new Map<string, CardChallenge>(),
  /** Saved cards selected for a payment, by deposit reference. */
  selectedCards: new Map<string, PaymentCard>(),
}));

/** Stores a value under a new random key and returns the key. */
export function storeUnderNewSecret<Value>(map: Map<string, Value>, value: Value) {
  const secret = createSecret();
  map.set(secret, value);
  return secret;
}
