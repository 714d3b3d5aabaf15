import { useAjax } from '../../core/api/useAjax';
import { type CardProfile, type CardScanResult } from './cardProfile';

const CARD_PROFILES_PATH = '/api/v1/card-profiles';

/** Returns the API calls for the user's card profiles. */
export function useCardProfiles() {
  const { get, post } = useAjax();
  return {
    getCardProfiles: async () =>
      (await get<{ card_profiles?: CardProfile[] }>(CARD_PROFILES_PATH))?.card_profiles ?? undefined,

    /** Sends a scan and resolves to the status of the new card profile. */
    createCardProfileScan: async (scan: CardScanResult) => {
      const body = {
        brand: scan.brand,
        cardholder_name: scan.cardholderName,
        first_six_digits: scan.firstSix,
        last_four_digits: scan.lastFour,
        card_images: scan.cardImages,
      };
      return (await post<{ status?: string } | undefined>(CARD_PROFILES_PATH, body))?.status;
    },
  };
}
