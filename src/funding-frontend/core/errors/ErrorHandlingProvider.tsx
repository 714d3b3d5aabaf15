import { type ReactNode, useRef } from 'react';
import { useLocale } from '~/design-system';
import { BannerType, generateUUID, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import {
  BannerActionType,
  ErrorHandlingContext,
  type ErrorMessageContent,
  useBannerDispatch,
  useNavigate,
} from '~/page-kit';
import { useIsMounted } from '~/platform/useIsMounted';
import { InlineNotificationActionType, useInlineNotificationDispatch } from '../notifications/inlineNotificationStack';
import { errorMessages } from '../pages/errorMessages';
import { type GetLastPaymentOutcome, paymentOutcomeMessages } from '../pages/lastPaymentOutcome';
import { ERROR_PATH } from '../settings/constants';
import { getErrorBanner } from './ErrorBannerContent';

const LAST_PAYMENT_BANNER_ID = 'LAST_PAYMENT_BANNER_ID';
const outcomeBannerTypes = { done: BannerType.Information, refused: BannerType.Error, unknown: BannerType.Alert };

type Props = {
  children?: ReactNode;
  /** Called for critical errors. If omitted, the error page opens. */
  onCriticalError?: (code?: number | string) => void;
  /** Critical errors are ignored while this returns true. */
  shouldIgnoreCriticalErrors?: () => boolean;
  /**
   * Returns the last payment's outcome, which is shown in a banner after a critical error. Omit it if the error page
   * already shows the outcome.
   */
  getLastPaymentOutcome?: GetLastPaymentOutcome;
  /** Shows errors as inline notifications instead of banners. */
  inlineNotification?: boolean;
};

/** Determines how errors in its subtree are displayed. */
export function ErrorHandlingProvider({
  children,
  onCriticalError,
  shouldIgnoreCriticalErrors,
  getLastPaymentOutcome,
  inlineNotification = false,
}: Props) {
  const { lang } = useLocale();
  const showBanner = useBannerDispatch();
  const showNotification = useInlineNotificationDispatch();
  const navigate = useNavigate();
  const shownIds = useRef<string[]>([]);
  const isMounted = useIsMounted();

  const displayErrorMessage = (body: ErrorMessageContent, title = lang(errorMessages.somethingWrong)) => {
    const id = generateUUID();
    shownIds.current.push(id);
    if (!inlineNotification) {
      const payload = { id, type: BannerType.Error, contentDeprecated: getErrorBanner([body]) };
      showBanner({ type: BannerActionType.ADD_BANNER, payload });
      return;
    }
    const onClose = () => showNotification({ type: InlineNotificationActionType.REMOVE_CURRENT_NOTIFICATION });
    showNotification({
      type: InlineNotificationActionType.ADD_NOTIFICATION,
      payload: {
        id,
        status: InlineNotificationStatus.Error,
        type: InlineNotificationType.Multiline,
        title,
        body,
        onClose,
      },
    });
  };
  const removeErrorMessages = () => {
    for (const id of shownIds.current.splice(0)) {
      if (inlineNotification) showNotification({ type: InlineNotificationActionType.REMOVE_NOTIFICATION, payload: id });
      else showBanner({ type: BannerActionType.REMOVE_BANNER, payload: id });
    }
  };
  const showLastPaymentOutcome = () => {
    const outcome = getLastPaymentOutcome?.();
    if (!outcome) return;
    const contentDeprecated = getErrorBanner([lang(paymentOutcomeMessages[outcome])]);
    const payload = { id: LAST_PAYMENT_BANNER_ID, type: outcomeBannerTypes[outcome], contentDeprecated };
    showBanner({ type: BannerActionType.ADD_BANNER, payload });
  };
  const openErrorPage = () => {
    showLastPaymentOutcome();
    // Keeps the banner with the payment's outcome visible on the error page.
    navigate(ERROR_PATH, { state: { clearBanner: false } });
  };
  const criticalErrorHandler = (code?: number | string) => {
    // Don't redirect a user who has already left the page.
    if (shouldIgnoreCriticalErrors?.() || !isMounted.current) return;
    if (!onCriticalError) return openErrorPage();
    showLastPaymentOutcome();
    return onCriticalError(code);
  };
  return (
    <ErrorHandlingContext value={{ displayErrorMessage, removeErrorMessages, criticalErrorHandler, openErrorPage }}>
      {children}
    </ErrorHandlingContext>
  );
}
