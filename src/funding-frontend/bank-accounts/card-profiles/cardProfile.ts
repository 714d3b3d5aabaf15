export { type HostCardScanResult } from '~/app-shell/host-messages';

export const CardProfileStatus = {
  CONFIRMED: 'confirmed',
  /** The card is waiting for a manual review. */
  UNCONFIRMED: 'unconfirmed',
  /** The card was rejected. */
  DISABLED: 'disabled',
} as const;
export type CardProfileStatus = (typeof CardProfileStatus)[keyof typeof CardProfileStatus];

/** Scanned card. Only the first and last digits of its number are stored. */
export type CardProfile = {
  card_profile_id: number | string;
  cardholder_name?: string | null;
  brand?: string;
  first_six_digits: string;
  last_four_digits: string;
  status: string;
};

export type CardImage = { name: string; data: string };

/** Result of a card scan, in the same format for the host's scanner and the browser's scanner. */
export type CardScanResult = {
  brand: string | null;
  firstSix: string;
  lastFour: string;
  cardholderName?: string;
  /** Base64-encoded images of the card, starting with its first side. */
  cardImages: CardImage[];
  /** Final status reported by the browser's scanner. */
  state?: string;
  processingStatus?: string;
};

/** Source of the card image: the camera or the photo gallery. */
export const CardScanType = { SCAN: 'scan', GALLERY: 'gallery' } as const;
export type CardScanType = (typeof CardScanType)[keyof typeof CardScanType];

/** Shared ID of the banners about card scans, so that they replace each other. */
export const BANNER_ID = 'CARD_SCAN_BANNER_ID';
