/**
 * Counts a transfer as 3-D Secure if one of three fields is truthy or the type is exactly
 * `Auth3D`; a missing transfer gives false.
 */
type NuveiTransfer = {
  isLiabilityOnIssuer?: unknown;
  eci?: unknown;
  challengePreferenceReason?: unknown;
  transactionType?: string;
};

/** Whether the card payment used 3-D Secure. */
export const isThreeDNuveiDepositTransfer = (transfer?: NuveiTransfer | null) =>
  !!transfer &&
  (!!transfer.isLiabilityOnIssuer ||
    !!transfer.eci ||
    !!transfer.challengePreferenceReason ||
    transfer.transactionType === 'Auth3D');
