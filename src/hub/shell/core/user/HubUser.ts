/** The customer, as the hub's back end knows them. */
export type HubUser = {
  user: {
    user_id: number;
    name?: string;
    email?: string;
    username?: string;
    /** When they registered, in seconds since the epoch. */
    entrydate?: number;
  };
  division: { division_id: number };
  country?: string;
  /** Holds a retirement account. */
  is_ira?: boolean;
  /** The customer's place in every rollout: a share from 0 to 1. */
  segmentation_percentage?: number | string;
  user_status?: Record<string, unknown> & Partial<ExperimentFlags>;
};

export type ExperimentFlags = {
  cryptoDepositEnabled: boolean;
  cryptoWithdrawEnabled: boolean;
  stopOfferingLurvo: boolean;
};
