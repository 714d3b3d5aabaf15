type NuveiTransfer = {
  isLiabilityOnIssuer?: unknown;
  eci?: unknown;
  challengePreferenceReason?: unknown;
  transactionType?: string;
};

/** Whether the cardholder's bank was asked for its word. */
export const isThreeDNuveiDepositTransfer = (transfer?: NuveiTransfer | null) =>
  !!transfer &&
  (!!transfer.isLiabilityOnIssuer ||
    !!transfer.eci ||
    !!transfer.challengePreferenceReason ||
    transfer.transactionType === 'Auth3D');
