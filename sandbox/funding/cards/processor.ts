import { newSecret } from '../../world/tokens';
import { perScene } from '../../world/world';
import type { CardMethod } from '../methods';
import type { PaidCard } from '../savedCards';

export type Processor = Exclude<CardMethod, 'card_refund'>;

export type Card = Omit<PaidCard, 'currency'>;

/** What the customer, or his bank, makes of a payment. */
export type Verdict = 'approve' | 'decline' | 'secure';

/** One showing of the card's frame. */
export interface Session {
  processor: Processor;
  /** The deposit that the frame itself pays, and the saved card that it pays with. */
  pays?: { reference: string; card?: Card };
}

/** What the app gets in place of a card's number; it pays once. */
export interface CardToken {
  card: Card;
  verdict: Verdict;
  /** The amount for which the customer's bank has been asked. */
  securedFor?: string;
}

/** A question of the customer's bank that waits for its answer. */
export interface Challenge {
  reference: string;
  card: Card;
  passed?: boolean;
}

/** What the card processors know. A card's number and code are never kept. */
export const processorOf = perScene(() => ({
  sessions: new Map<string, Session>(),
  tokens: new Map<string, CardToken>(),
  challenges: new Map<string, Challenge>(),
  /** By the deposit, the saved card that it is to be paid with. */
  chosen: new Map<string, Card>(),
}));

/** Keeps something under a new secret. */
export function keep<Value>(place: Map<string, Value>, value: Value) {
  const secret = newSecret();
  place.set(secret, value);
  return secret;
}
