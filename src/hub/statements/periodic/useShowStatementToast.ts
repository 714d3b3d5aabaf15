/*
 * Gives components a function that shows a short statement notice of one of three kinds. Locale,
 * theme colours and screen size are read on render, so the returned function uses the values of
 * the render it came from. The kind selects both the icon and the message.
 */
import { useLocale } from '~/design-system';
import { generateUUID, IconName, ToastAlignment, ToastPlacement, useTheme, useToasts } from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';

const toastMessages = {
  ready: hubMessages.statementsSuccessToastMessage,
  limit: hubMessages.statementsLimitToastMessage,
  failed: hubMessages.error.somethingWentWrongPleaseTryAgain,
};

export function useShowStatementToast() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  const toasts = useToasts();
  const icons = {
    ready: { icon: IconName.Checkmark, iconColor: colors.interactiveSuccess },
    limit: { icon: IconName.InfoWarning, iconColor: colors.interactiveAlert },
    failed: { icon: IconName.Error, iconColor: colors.interactiveError },
  };
  // Without an `id`, the notice gets a new UUID, so repeated notices of one kind have different
  // ids.
  return (kind: keyof typeof toastMessages, id?: string) =>
    toasts.show({
      ...icons[kind],
      id: id ?? `statements-alert-toast-${generateUUID()}`,
      message: lang(toastMessages[kind]),
      placement: ToastPlacement.Bottom,
      alignment: isSmallOrLess ? undefined : ToastAlignment.Right,
      timeout: 3000,
      closeOnPress: true,
    });
}
