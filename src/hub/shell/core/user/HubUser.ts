/** User data from the hub's back end. */
export type HubUser = {
  user: {
    user_id: number;
    name?: string;
    email?: string;
    username?: string;
    /** Time of registration, in seconds since the epoch. */
    entrydate?: number;
  };
  division: { division_id: number };
  country?: string;
  /** Whether the user has a retirement account. */
  is_ira?: boolean;
  /** Position of the user in all feature rollouts, from 0 to 1. */
  segmentation_percentage?: number | string;
  user_status?: Record<string, unknown> & Partial<ExperimentFlags>;
};

export type ExperimentFlags = {
  cryptoDepositEnabled: boolean;
  cryptoWithdrawEnabled: boolean;
  stopOfferingLurvo: boolean;
};
