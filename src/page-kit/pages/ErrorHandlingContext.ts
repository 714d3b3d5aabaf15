import { createContext, type ReactNode, useContext } from 'react';

/** Message, or a list of its parts if it contains a link. */
export type ErrorMessageContent = string | ReactNode[];

type ErrorHandlers = {
  displayErrorMessage: (body: ErrorMessageContent, title?: string) => void;
  /** Removes the errors of the previous attempt before a new one starts. */
  removeErrorMessages: () => void;
  /** Called for errors that end the flow. Usually opens the error page. */
  criticalErrorHandler: (code?: number | string) => void;
  /** Opens the error page, which also shows the outcome of the last payment. */
  openErrorPage: () => void;
};

export const ErrorHandlingContext = createContext<ErrorHandlers>({
  displayErrorMessage: () => undefined,
  removeErrorMessages: () => undefined,
  criticalErrorHandler: () => undefined,
  openErrorPage: () => undefined,
});

export const useErrorDisplay = () => useContext(ErrorHandlingContext);
