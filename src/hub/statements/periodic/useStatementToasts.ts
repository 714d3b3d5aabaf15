/*
 * Gives components a function that adds a short statement toast through the toast dispatcher and
 * wires up its removal. The kind picks icon, colour and message, while the screen size decides the
 * alignment. Adding and removing are separate actions, linked by the toast id.
 */
import { useLocale } from '~/design-system';
import {
  generateUUID,
  IconName,
  ToastAction,
  ToastAlignment,
  ToastPlacement,
  useTheme,
  useToastDispatch,
} from '~/design-system/hub';
import { useResponsive } from '~/funding-frontend';
import { hubMessages } from '../../translations';

const texts = {
  ready: hubMessages.statementsSuccessToastMessage,
  limit: hubMessages.statementsLimitToastMessage,
  failed: hubMessages.error.somethingWentWrongPleaseTryAgain,
};

/** Short messages about statements. */
export function useStatementToasts() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  const dispatch = useToastDispatch();
  const looks = {
    ready: { icon: IconName.Checkmark, iconColor: colors.interactiveSuccess },
    limit: { icon: IconName.InfoWarning, iconColor: colors.interactiveAlert },
    failed: { icon: IconName.Error, iconColor: colors.interactiveError },
  };
  return (kind: keyof typeof texts, ownId?: string) => {
    // Fixed once per call, because the Add payload and the later Remove have to name the same
    // toast.
    const id = ownId ?? `statements-alert-toast-${generateUUID()}`;
    // Shared by press and close, so either one removes this toast.
    const remove = () => dispatch({ type: ToastAction.Remove, payload: id });
    dispatch({
      type: ToastAction.Add,
      payload: {
        ...looks[kind],
        id,
        message: lang(texts[kind]),
        placement: ToastPlacement.Bottom,
        alignment: isSmallOrLess ? undefined : ToastAlignment.Right,
        timeout: 3000,
        onPress: remove,
        onClose: remove,
      },
    });
  };
}
