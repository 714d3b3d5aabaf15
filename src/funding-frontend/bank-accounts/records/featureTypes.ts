/** Whose texts a notice about cards or bank accounts shows. */
export const FeatureType = { Deposit: 'deposit', Withdrawal: 'withdrawal', BankAccount: 'bankAccount' } as const;
export type FeatureType = (typeof FeatureType)[keyof typeof FeatureType];

/** The flow in which a bank account is linked. */
export const TransferType = { Deposit: 'deposit', Withdrawal: 'withdrawal', Transfer: 'transfer' } as const;
export type TransferType = (typeof TransferType)[keyof typeof TransferType];
