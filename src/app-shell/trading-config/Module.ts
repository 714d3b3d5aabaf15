/**
 * Names the app's modules as string constants with a matching union type.
 */
export const Module = { App: 'App', AccountsList: 'AccountsList' } as const;
export type Module = (typeof Module)[keyof typeof Module];
