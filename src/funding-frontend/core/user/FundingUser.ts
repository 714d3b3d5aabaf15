export type UserAddress = {
  /** "Primary" for the main one. */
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

/** The customer, as the funding back end knows them. */
export type FundingUser = {
  division_id: number;
  /** The user's place in every rollout: a share from 0 to 1. */
  segmentation_percentage?: string;
  /** Holds a retirement account, whose money moves otherwise. */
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
  // What the portal's header shows.
  first_name?: string;
  last_name?: string;
  email?: string;
  user_status?: { stopOfferingLurvo?: boolean };
};
