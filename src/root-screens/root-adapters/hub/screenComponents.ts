/** Names of the hub screens that the host can open in `NativeScreenComponent`. */
export const screenComponents = { addNewAccount: 'HalvixAddNewAccountForm', ihsFlow: 'HalvixIHSFlow' } as const;
