import { createContext, type ReactNode, useContext } from 'react';

/** Environment in which the pages run, either the host app or a website. */
export const AppMode = { Halvix: 'halvix', WebApp: 'webApp' } as const;
export type AppMode = (typeof AppMode)[keyof typeof AppMode];

const AppModeContext = createContext<AppMode | undefined>(undefined);

export const AppModeProvider = ({ mode, children }: { mode?: AppMode; children?: ReactNode }) => (
  <AppModeContext value={mode}>{children}</AppModeContext>
);

export function useAppMode() {
  const mode = useContext(AppModeContext);
  if (!mode) throw new Error('AppModeProvider not found, please add it in the global providers');
  return mode;
}
