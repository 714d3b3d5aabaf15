/** Determines which messages a banner about cards or bank accounts uses. */
export const FeatureType = { Deposit: 'deposit', Withdrawal: 'withdrawal', BankAccount: 'bankAccount' } as const;
export type FeatureType = (typeof FeatureType)[keyof typeof FeatureType];

/** Flow in which a bank account is linked. */
export const TransferType = { Deposit: 'deposit', Withdrawal: 'withdrawal', Transfer: 'transfer' } as const;
export type TransferType = (typeof TransferType)[keyof typeof TransferType];
