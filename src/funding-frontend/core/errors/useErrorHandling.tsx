import { useLocale } from '~/design-system';
import { type ErrorMessageContent, FundingDivision, getLabel, useErrorDisplay } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { type FundingMessage } from '../../translations';
import { events } from '../analytics/events';
import { type FundingRequestError } from '../api/AjaxHandler';
import { lastRequestIds } from '../api/requestIds';
import { commonMessages } from '../locales/commonMessages';
import { useLogger } from '../logging/useLogger';
import { ALLOWED_BANK_DOCUMENTS_EXTENSIONS, CAREDESK } from '../settings/constants';
import { useCurrentUser } from '../user/UserProvider';
import { BackendErrorTexts } from './BackendErrorTexts';
import { ErrorLink } from './ErrorLink';

type Code = number | string | null | undefined;
type MessageParams = Readonly<Record<string, string | number>>;

/** Returns the values for message placeholders that the back end doesn't fill in, such as `emailSupport`. */
const getBuiltInMessageValues = ({ id }: FundingMessage) => ({
  emailSupport: CAREDESK,
  file_types: ALLOWED_BANK_DOCUMENTS_EXTENSIONS.join(', '),
  error_link: <ErrorLink errorCodeID={id} />,
});

/** Whether every placeholder in the message has a value. */
function hasAllMessageValues(text: FundingMessage, params: MessageParams) {
  const values: Record<string, unknown> = { ...params, ...getBuiltInMessageValues(text) };
  return [...text.defaultMessage.matchAll(/\{(\w+)\}/g)].every(([, name = '']) => values[name] != null);
}

/** Reports the error with the latest request IDs, so that the requests can be found in the back end. */
const reportFailure = (failure: unknown) =>
  crashReporting.captureException(failure, { lastRequestIds: [...lastRequestIds] });

/** Returns error handlers. Client errors (4xx) are shown to the user, and all other errors are critical. */
export function useErrorHandling() {
  const { lang } = useLocale();
  const user = useCurrentUser();
  const { logError } = useLogger();
  const { displayErrorMessage, removeErrorMessages, criticalErrorHandler } = useErrorDisplay();

  function formatErrorMessage(
    code?: Code,
    params: MessageParams = {},
    division: number = FundingDivision.KC,
  ): ErrorMessageContent {
    const specificMessage = code ? getLabel(BackendErrorTexts, `error_${code}`, division, user?.is_9vr) : undefined;
    const text =
      specificMessage && hasAllMessageValues(specificMessage, params) ? specificMessage : commonMessages.generalError;
    const body = lang(text, { ...params, ...getBuiltInMessageValues(text) }) as ErrorMessageContent;
    if (!code) return body;
    return typeof body === 'string' ? `[${code}] ${body}` : [`[${code}] `, ...body];
  }

  const displayMappedErrorMessage = (code?: Code, params?: MessageParams, division?: number) =>
    displayErrorMessage(formatErrorMessage(code, params, division));

  /** Shows the message for an error response. A 401 has its own message, because retrying can't help. */
  const displayRefusal = ({ status, data }: Partial<FundingRequestError>) =>
    status === 401
      ? displayErrorMessage(lang(commonMessages.sessionOver))
      : displayMappedErrorMessage(data?.code, data?.message_params);

  /** Handles the error and rethrows it, so that the caller can react as well. */
  function defaultErrorHandler(failure: unknown): never {
    const { status = 0, data } = (failure ?? {}) as Partial<FundingRequestError>;
    if (status >= 400) reportFailure(failure);
    if (status >= 400 && status < 500) {
      displayRefusal({ status, data });
    } else if (!status || status >= 500) {
      if (user?.division_id !== FundingDivision.KT) logError(events.UNEXPECTED_ERROR, failure);
      criticalErrorHandler(data?.code);
    }
    throw failure;
  }

  /** Resolves to undefined if the handler has dealt with the error. Rejects if the handler throws. */
  async function withErrorHandling<Result>(
    promise: Promise<Result>,
    handler: (failure: unknown) => unknown = defaultErrorHandler,
  ): Promise<Result | undefined> {
    try {
      return await promise;
    } catch (failure) {
      await handler(failure);
      return undefined;
    }
  }

  return {
    displayErrorMessage,
    removeErrorMessages,
    reportFailure,
    formatErrorMessage,
    displayMappedErrorMessage,
    displayRefusal,
    defaultErrorHandler,
    withErrorHandling,
  };
}
