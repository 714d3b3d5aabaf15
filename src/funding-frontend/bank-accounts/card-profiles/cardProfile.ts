export { type HostCardScanResult } from '~/app-shell/host-messages';

/** What became of the scan by which a card was verified. */
export const CardProfileStatus = {
  CONFIRMED: 'confirmed',
  /** Waits for an agent. */
  UNCONFIRMED: 'unconfirmed',
  /** Rejected. */
  DISABLED: 'disabled',
} as const;
export type CardProfileStatus = (typeof CardProfileStatus)[keyof typeof CardProfileStatus];

/** A card that the user has scanned. The number itself is nowhere, only its ends. */
export type CardProfile = {
  card_profile_id: number | string;
  cardholder_name?: string | null;
  brand?: string;
  first_six_digits: string;
  last_four_digits: string;
  status: string;
};

export type CardImage = { name: string; data: string };

/** A scan that can be filed. */
export type CardScanResult = {
  brand: string | null;
  firstSix: string;
  lastFour: string;
  cardholderName?: string;
  /** In Base64, the first side first. */
  cardImages: CardImage[];
  /** How far a scanner in the browser got. */
  state?: string;
  processingStatus?: string;
};

/** What the user wants of the host's scanner. */
export const CardScanType = { SCAN: 'scan', GALLERY: 'gallery' } as const;
export type CardScanType = (typeof CardScanType)[keyof typeof CardScanType];

/** The notices about card scans take each other's place under this id. */
export const BANNER_ID = 'CARD_SCAN_BANNER_ID';
