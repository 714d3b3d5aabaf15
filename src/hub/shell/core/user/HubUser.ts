export type HubUser = {
  user: {
    user_id: number;
    name?: string;
    email?: string;
    username?: string;
    /** Registration time, in seconds since the epoch. */
    entrydate?: number;
  };
  division: { division_id: number };
  country?: string;
  /** Whether the user has an individual retirement account (IRA). */
  is_ira?: boolean;
  /** Position in feature rollouts, from 0 to 1. A rollout to 30% includes users up to 0.3. */
  segmentation_percentage?: number | string;
  user_status?: Record<string, unknown> & Partial<ExperimentFlags>;
};

export type ExperimentFlags = {
  cryptoDepositEnabled: boolean;
  cryptoWithdrawEnabled: boolean;
  stopOfferingLurvo: boolean;
};
