import { createContext, type ReactNode, useContext } from 'react';

/** A text, or its parts where a link stands in it. */
export type ErrorMessageContent = string | ReactNode[];

type ErrorHandlers = {
  displayErrorMessage: (body: ErrorMessageContent, title?: string) => void;
  /** What was told of an attempt is over when the next one begins. */
  removeErrorMessages: () => void;
  /** Leaves the flow for the page that says that nothing works. */
  criticalErrorHandler: (code?: number | string) => void;
  /** The page that takes the place of any other. What became of the last payment is told there. */
  openErrorPage: () => void;
};

export const ErrorHandlingContext = createContext<ErrorHandlers>({
  displayErrorMessage: () => undefined,
  removeErrorMessages: () => undefined,
  criticalErrorHandler: () => undefined,
  openErrorPage: () => undefined,
});

export const useErrorDisplay = () => useContext(ErrorHandlingContext);
