import { createContext, type ReactElement, type ReactNode, useContext, useReducer } from 'react';

export const CardAction = { SHOW_CARD: 'show', HIDE_CARD: 'hide' } as const;
type CardState = { cardComponent: ReactElement | null };
type CardStateAction =
  | { type: typeof CardAction.SHOW_CARD; payload: { cardComponent: ReactElement } }
  | { type: typeof CardAction.HIDE_CARD };

const emptyCardState: CardState = { cardComponent: null };

const cardReducer = (_state: CardState, action: CardStateAction): CardState =>
  action.type === CardAction.SHOW_CARD ? { cardComponent: action.payload.cardComponent } : emptyCardState;

type CardContextValue = readonly [CardState, (action: CardStateAction) => unknown];

export const CardContext = createContext<CardContextValue>([emptyCardState, () => null]);

/** Returns a function to show or hide a floating card. Does nothing without a `CardProvider`. */
export const useCardModal = () => useContext(CardContext)[1];

/** Renders the floating card that a descendant has requested. */
export function CardProvider({ children }: { children: ReactNode }) {
  const value = useReducer(cardReducer, emptyCardState);
  return (
    <CardContext value={value}>
      {children}
      {value[0].cardComponent}
    </CardContext>
  );
}
