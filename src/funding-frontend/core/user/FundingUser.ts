export type UserAddress = {
  /** "Primary" for the main address. */
  address_type?: string;
  address1?: string;
  address2?: string;
  house_number?: string;
  street_name?: string;
  city?: string;
  region?: string;
  postal_code?: string;
  country_code?: string;
};

/** User as returned by the funding back end. */
export type FundingUser = {
  division_id: number;
  /** Number from 0 to 1 that determines which gradual rollouts include the user. */
  segmentation_percentage?: string;
  /** Whether the user has an individual retirement account. These accounts are funded in other ways. */
  is_ira?: boolean;
  is_9vr?: boolean;
  can_deposit?: boolean;
  can_withdraw?: boolean;
  one_id?: string | number;
  user_id?: string | number;
  username?: string;
  full_name?: string;
  country_code?: string;
  entity_type?: string;
  addresses?: UserAddress[] | null;
  // Used by the portal's header
  first_name?: string;
  last_name?: string;
  email?: string;
  user_status?: { stopOfferingLurvo?: boolean };
};
