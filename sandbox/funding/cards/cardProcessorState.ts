import { createSecret } from '../../world/accessTokens';
import { defineSceneState } from '../../world/world';
import type { CardMethod } from '../methods';
import type { PaidCard } from '../savedCards';

export type CardProcessor = Exclude<CardMethod, 'card_refund'>;

export type PaymentCard = Omit<PaidCard, 'currency'>;

/** What the customer, or his bank, makes of a payment. */
export type CardDecision = 'approve' | 'decline' | 'secure';

/** One showing of the card's frame. */
export interface CardFrameSession {
  processor: CardProcessor;
  /** The deposit that the frame itself pays, and the saved card that it pays with. */
  pays?: { reference: string; card?: PaymentCard };
}

/** What the app gets in place of a card's number; it pays once. */
export interface CardToken {
  card: PaymentCard;
  verdict: CardDecision;
  /** The amount for which the customer's bank has been asked. */
  securedFor?: string;
}

/** A question of the customer's bank that waits for its answer. */
export interface CardChallenge {
  reference: string;
  card: PaymentCard;
  passed?: boolean;
}

/** What the card processors know. A card's number and code are never kept. */
export const getCardProcessorState = defineSceneState(() => ({
  sessions: new Map<string, CardFrameSession>(),
  tokens: new Map<string, CardToken>(),
  challenges: new Map<string, CardChallenge>(),
  /** By the deposit, the saved card that it is to be paid with. */
  chosen: new Map<string, PaymentCard>(),
}));

/** Keeps something under a new secret. */
export function storeUnderNewSecret<Value>(map: Map<string, Value>, value: Value) {
  const secret = createSecret();
  map.set(secret, value);
  return secret;
}
