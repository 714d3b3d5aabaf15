export { type HostCardScanResult } from '~/app-shell/host-messages';

/** Result of verifying a card by a scan. */
export const CardProfileStatus = {
  CONFIRMED: 'confirmed',
  /** Waiting for a manual review. */
  UNCONFIRMED: 'unconfirmed',
  /** The card was rejected. */
  DISABLED: 'disabled',
} as const;
export type CardProfileStatus = (typeof CardProfileStatus)[keyof typeof CardProfileStatus];

/** Card that the user has scanned. Only the first and the last digits of its number are stored. */
export type CardProfile = {
  card_profile_id: number | string;
  cardholder_name?: string | null;
  brand?: string;
  first_six_digits: string;
  last_four_digits: string;
  status: string;
};

export type CardImage = { name: string; data: string };

/** Scan that can be sent to the back end. */
export type CardScanResult = {
  brand: string | null;
  firstSix: string;
  lastFour: string;
  cardholderName?: string;
  /** Base64-encoded, starting with the first side of the card. */
  cardImages: CardImage[];
  /** Final status of a scanner in the browser. */
  state?: string;
  processingStatus?: string;
};

/** How the host gets the image of the card. */
export const CardScanType = { SCAN: 'scan', GALLERY: 'gallery' } as const;
export type CardScanType = (typeof CardScanType)[keyof typeof CardScanType];

/** Shared by the banners about card scans, so that they replace each other. */
export const BANNER_ID = 'CARD_SCAN_BANNER_ID';
