/** The cards that can be held before the phone's scanner; the first is the usual one. */
export const scannedCards = {
  'Visa 1111': { brand: 'Visa', firstSix: '411111', lastFour: '1111' },
  'Mastercard 4444': { brand: 'Mastercard', firstSix: '555555', lastFour: '4444' },
};

export type ScannedCard = keyof typeof scannedCards;

/** The smallest picture that there is. */
const sampleImage = 'R0lGODlhAQABAIAAAAAAAP///ywAAAAAAQABAAACAUwAOw==';

/** What the scanner can read. The back end judges a scan; one that failed never gets there. */
export const cardScanResults = {
  Confirmed: { picture: sampleImage },
  'In review': {},
  Rejected: { picture: sampleImage, name: 'Robin Morgan' },
  'Try again': { failure: { status: 'try_again' } },
  'Camera failed': { failure: { errorMessage: 'The camera could not be used' } },
} satisfies Record<string, { picture?: string; name?: string; failure?: Record<string, string> }>;

export type CardScanResult = keyof typeof cardScanResults;

/** A scan in the form in which the funding service takes it. */
export type CardScan = {
  brand: string;
  cardholder_name: string;
  first_six_digits: string;
  last_four_digits: string;
  card_images: { name: string; data: string }[];
};

/** Files what was scanned and gives what the screens are told of it. */
export async function finishScan(
  card: ScannedCard,
  result: CardScanResult,
  backEnd: { customerName(): Promise<string>; fileCardScan(scan: CardScan): Promise<string> },
): Promise<Record<string, string>> {
  const scan: { picture?: string; name?: string; failure?: Record<string, string> } = cardScanResults[result];
  if (scan.failure) return scan.failure;
  const { brand, firstSix, lastFour } = scannedCards[card];
  try {
    const name = scan.name ?? (await backEnd.customerName());
    const status = await backEnd.fileCardScan({
      brand,
      cardholder_name: name,
      first_six_digits: firstSix,
      last_four_digits: lastFour,
      card_images: scan.picture ? [{ name: 'first.jpg', data: scan.picture }] : [],
    });
    return { status, brand, firstSix, lastFour, name };
  } catch {
    return { errorMessage: 'The scan could not be filed' };
  }
}
