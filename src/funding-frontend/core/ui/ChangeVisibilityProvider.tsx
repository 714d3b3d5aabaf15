import { createContext, type ReactNode, useContext } from 'react';

type ChangeVisibility = (isVisible: boolean) => void;

const ChangeVisibilityContext = createContext<ChangeVisibility>(() => undefined);

type Props = { changeVisibility: ChangeVisibility; children?: ReactNode };

/** Lets a step hide the rest of the page while the browser's card scanner fills the window. */
export const ChangeVisibilityProvider = ({ changeVisibility, children }: Props) => (
  <ChangeVisibilityContext value={changeVisibility}>{children}</ChangeVisibilityContext>
);

export const useChangeVisiblity = () => useContext(ChangeVisibilityContext);
