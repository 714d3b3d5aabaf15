/*
 * Asks the user to go on to the confirmation page for a new bank account, and opens it in response
 * to the press. The parent owns the challenge and decides when the dialog is visible. Once the
 * page has opened, the dialog hands the operation ID to the parent and clears the challenge data.
 * If the browser blocks the page, the dialog stays open with an error so that the user can try
 * again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Modal,
  ModalSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { useResponsive } from '~/page-kit';
import { openUrl } from '~/platform/opener';
import { LiveRegion } from '~/platform/LiveRegion';
import { commonMessages } from '../../../core/locales/commonMessages';
import { createBankAccountMessages } from '../createBankAccountMessages';
import { type MfaChallengeData } from './useMfa';

type Props = {
  showModal: boolean;
  onClose: () => void;
  challengeData?: MfaChallengeData;
  /** Called with the operation ID once the confirmation page has opened. */
  setOperationId: (id: string) => void;
  setChallengeData: (data?: MfaChallengeData) => void;
};

/** Dialog that opens the page where the user confirms a new bank account. */
export function MFAChallengeModal({ showModal, onClose, challengeData, setOperationId, setChallengeData }: Props) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  /** URL that the browser refused to open. */
  const [blocked, setBlocked] = useState<string>();

  const proceed = async () => {
    if (!challengeData) return;
    const { redirect_uri: address, operation_id: id } = challengeData;
    // Open the page first, because browsers only allow new tabs directly in the press handler.
    if (!(await openUrl(address))) return setBlocked(address);
    setOperationId(id);
    // In `useMfaChallenge` the dialog is visible only while there is a redirect address, so
    // clearing the data closes it. `onClose` would be wrong here, because it discards the whole
    // challenge, including the operation ID just set.
    setChallengeData(undefined);
  };
  // Equal halves only make sense side by side. In the stacked layout this is `false`, which React
  // Native ignores as a style.
  const half = !isSmallOrLess && styles.half;
  // The error is tied to the address that was blocked, so it doesn't carry over to a later
  // challenge with a different address.
  return (
    <Modal
      visible={showModal}
      onClose={onClose}
      showCloseButton
      size={ModalSize.Medium}
      aria-label={lang(commonMessages.addBankAccount)}
    >
      <Text size={TextSize.size16} weight={TextWeight.SemiBold} align={TextAlign.Center}>
        {lang(createBankAccountMessages.mfaChallenge)}
      </Text>
      {blocked !== undefined && blocked === challengeData?.redirect_uri && (
        <LiveRegion isUrgent message={lang(createBankAccountMessages.mfaTabBlocked)}>
          <Text size={TextSize.size14} variant={TextVariant.Error} align={TextAlign.Center}>
            {lang(createBankAccountMessages.mfaTabBlocked)}
          </Text>
        </LiveRegion>
      )}
      <View style={[styles.buttons, isSmallOrLess ? styles.stack : styles.row]}>
        <View style={half}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Large}
            title={lang(commonMessages.proceed)}
            onPress={() => void proceed()}
            testID="challengeProceedButton"
          />
        </View>
        <View style={half}>
          <Button
            type={ButtonType.Secondary}
            size={ButtonSize.Large}
            title={lang(commonMessages.cancel)}
            onPress={onClose}
            testID="challengeCancelButton"
          />
        </View>
      </View>
    </Modal>
  );
}

/**
 * "Proceed" comes first in the markup, so it is on top when stacked and comes first in the focus
 * order in both layouts.
 */
const styles = StyleSheet.create({
  buttons: { gap: 1.5 * GridBasis, marginTop: 4.5 * GridBasis },
  stack: { flexDirection: 'column' },
  // Places "Cancel" on the left.
  row: { flexDirection: 'row-reverse' },
  half: { flex: 1 },
});
