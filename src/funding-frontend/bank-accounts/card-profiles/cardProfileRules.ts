import { parseCardNumber } from './cardNumber';
import {
  type CardImage,
  type CardProfile,
  CardProfileStatus,
  type CardScanResult,
  type HostCardScanResult,
} from './cardProfile';

const getCardKey = (profile: CardProfile) => `${profile.first_six_digits}*${profile.last_four_digits}`;

/**
 * For each card, returns the first confirmed profile. If there is none, returns the first rejected profile, followed by
 * all profiles that are awaiting review.
 */
export function deduplicateCards(profiles: readonly CardProfile[]): CardProfile[] {
  const cards = new Map<string, CardProfile[]>();
  for (const profile of profiles) cards.set(getCardKey(profile), [...(cards.get(getCardKey(profile)) ?? []), profile]);
  return [...cards.values()].flatMap((card) => {
    const filterByStatus = (status: CardProfileStatus) => card.filter((profile) => profile.status === status);
    const confirmed = filterByStatus(CardProfileStatus.CONFIRMED).slice(0, 1);
    if (confirmed.length > 0) return confirmed;
    // Profiles without a status count as awaiting review, because the card would otherwise be missing from the list.
    const waiting = card.filter(
      ({ status }) => (status ?? CardProfileStatus.UNCONFIRMED) === CardProfileStatus.UNCONFIRMED,
    );
    return [...filterByStatus(CardProfileStatus.DISABLED).slice(0, 1), ...waiting];
  });
}

/** Returns how many profiles exist for the scanned card, and how many of them are confirmed. */
export function getDuplicatesCount(
  scan?: CardScanResult | null,
  profiles?: readonly CardProfile[] | null,
): [all: number, confirmed: number] {
  if (!scan || !profiles) return [0, 0];
  const matching = profiles.filter((profile) => getCardKey(profile) === `${scan.firstSix}*${scan.lastFour}`);
  return [matching.length, matching.filter(({ status }) => status === CardProfileStatus.CONFIRMED).length];
}

export const isCardScanValid = ({ firstSix, lastFour, cardholderName, cardImages }: CardScanResult) =>
  !!firstSix && !!lastFour && (!!cardholderName || cardImages.length > 0);

const toCardImages = (first?: string, second?: string): CardImage[] =>
  [
    { name: 'first.jpg', data: first ?? '' },
    { name: 'second.jpg', data: second ?? '' },
  ].filter(({ data }) => data);

/** Converts a scan from the host to the common format. */
export const transformNativeResult = (result: HostCardScanResult): CardScanResult => ({
  brand: result.brand ?? null,
  firstSix: result.firstSix ?? '',
  lastFour: result.lastFour ?? '',
  cardholderName: result.name,
  cardImages: toCardImages(result.encodedFirstSide, result.encodedSecondSide),
});

type ScannedSide = { encodedImage?: Uint8Array | null } | null;

export type BrowserScanResult = {
  cardNumber: string;
  owner?: string;
  firstSideFullDocumentImage?: ScannedSide;
  secondSideFullDocumentImage?: ScannedSide;
  state: number;
  processingStatus: number;
};
/** Names for the numeric codes of the browser's scanner. */
export type ScannerCodeNames = Record<'state' | 'processingStatus', Readonly<Record<number, string>>>;

export function transformResult(result: BrowserScanResult, names: ScannerCodeNames): CardScanResult {
  const { firstSideFullDocumentImage: first, secondSideFullDocumentImage: second } = result;
  return {
    ...parseCardNumber(result.cardNumber),
    cardholderName: result.owner,
    cardImages: toCardImages(encodeScannedImage(first), encodeScannedImage(second)),
    state: names.state[result.state],
    processingStatus: names.processingStatus[result.processingStatus],
  };
}

function encodeScannedImage(side?: ScannedSide) {
  const bytes = side?.encodedImage;
  // Each byte is converted separately, because a whole image would exceed the maximum number of function arguments.
  return bytes ? btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')) : undefined;
}
