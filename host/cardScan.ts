/** Cards for the simulated scanner. The first one is the default. */
export const scannedCards = {
  'Visa 1111': { brand: 'Visa', firstSix: '411111', lastFour: '1111' },
  'Mastercard 4444': { brand: 'Mastercard', firstSix: '555555', lastFour: '4444' },
};

export type ScannedCard = keyof typeof scannedCards;

/** Smallest possible GIF. */
const sampleImage = 'R0lGODlhAQABAIAAAAAAAP///ywAAAAAAQABAAACAUwAOw==';

/**
 * Results of a simulated card scan. Scans with a `failure` aren't submitted. For all others, the back end determines
 * the result.
 */
export const cardScanResults = {
  Confirmed: { picture: sampleImage },
  'In review': {},
  Rejected: { picture: sampleImage, name: 'Robin Morgan' },
  'Try again': { failure: { status: 'try_again' } },
  'Camera failed': { failure: { errorMessage: 'The camera could not be used' } },
} satisfies Record<string, { picture?: string; name?: string; failure?: Record<string, string> }>;

export type CardScanResult = keyof typeof cardScanResults;

/** Card scan in the format of the funding service. */
export type CardScan = {
  brand: string;
  cardholder_name: string;
  first_six_digits: string;
  last_four_digits: string;
  card_images: { name: string; data: string }[];
};

/** Submits a card scan and returns the result for the screens. */
export async function finishScan(
  card: ScannedCard,
  result: CardScanResult,
  backEnd: { getCustomerName(): Promise<string>; submitCardScan(scan: CardScan): Promise<string> },
): Promise<Record<string, string>> {
  const scan: { picture?: string; name?: string; failure?: Record<string, string> } = cardScanResults[result];
  if (scan.failure) return scan.failure;
  const { brand, firstSix, lastFour } = scannedCards[card];
  try {
    const name = scan.name ?? (await backEnd.getCustomerName());
    const status = await backEnd.submitCardScan({
      brand,
      cardholder_name: name,
      first_six_digits: firstSix,
      last_four_digits: lastFour,
      card_images: scan.picture ? [{ name: 'first.jpg', data: scan.picture }] : [],
    });
    return { status, brand, firstSix, lastFour, name };
  } catch {
    return { errorMessage: 'The scan could not be submitted' };
  }
}
