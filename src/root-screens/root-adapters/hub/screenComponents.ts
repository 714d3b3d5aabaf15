/** The hub screens that the host opens by name in `NativeScreenComponent`. */
export const screenComponents = { addNewAccount: 'HalvixAddNewAccountForm', ihsFlow: 'HalvixIHSFlow' } as const;
