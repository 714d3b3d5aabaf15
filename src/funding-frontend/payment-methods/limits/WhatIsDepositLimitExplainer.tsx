import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  Icon,
  IconName,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Modal,
  ModalSize,
  Text,
  TextSize,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { HELP_URL } from '../../core/settings/constants';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { useOpenExternalLink } from '../DepositConfig';
import { InlineLink } from '../../core/ui/InlineLink';
import { PERSONAL_INFORMATION_URL } from './personalInformation';

export function WhatIsDepositLimitExplainer() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { height, width } = useWindowDimensions();
  const open = useOpenExternalLink();
  const helpUrl = useDivisionConfig()?.helpUrls?.helpAndSupport ?? HELP_URL;
  const [isShown, setIsShown] = useState(false);
  const hide = () => setIsShown(false);
  const updateInformation = () => open(PERSONAL_INFORMATION_URL);
  const heading = (text: string) => (
    <Text role="heading" aria-level={3} weight={TextWeight.Bold}>
      {text}
    </Text>
  );
  return (
    <>
      <Pressable
        role="button"
        aria-label={lang(commonMessages.whatIsDepositLimit)}
        hitSlop={14}
        onPress={() => setIsShown(true)}
      >
        <Icon name={IconName.Info} size={16} color={colors.interactivePrimary} />
      </Pressable>
      <Modal visible={isShown} size={ModalSize.Small} onClose={hide} closeOnTouchOverlay>
        <ScrollView
          nestedScrollEnabled
          style={{ maxHeight: Math.min(500, height - 8 * GridBasis), width: Math.min(500, width - 7 * GridBasis) }}
          contentContainerStyle={styles.content}
        >
          <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.Bold}>
            {lang(commonMessages.information)}
          </Text>
          <Divider />
          {heading(lang(commonMessages.whatIsDepositLimit))}
          <Text size={TextSize.size14}>
            {lang(commonMessages.whatIsDepositLimitModalInfo, { whatIsDepositLimitModalInfoBold: '' })}
          </Text>
          <InlineNotification
            status={InlineNotificationStatus.Informational}
            type={InlineNotificationType.Multiline}
            body={lang(commonMessages.whatIsDepositLimitModalInfoBold)}
          />
          {heading(lang(commonMessages.howCanIIncreaseMyDepositLimit))}
          <Text size={TextSize.size14}>
            {lang(commonMessages.howCanIIncreaseMyDepositLimitInfo, {
              onOurPlatform: <InlineLink onPress={updateInformation}>{lang(commonMessages.onOurPlatform)}</InlineLink>,
              TORVEKsupport: (
                <InlineLink onPress={() => open(helpUrl)}>{lang(commonMessages.TORVEKsupport)}</InlineLink>
              ),
            })}
          </Text>
          <View style={styles.buttons}>
            <Button
              fit
              type={ButtonType.Secondary}
              size={ButtonSize.Medium}
              title={lang(commonMessages.close)}
              onPress={hide}
            />
            <Button
              fit
              type={ButtonType.Primary}
              size={ButtonSize.Medium}
              title={lang(commonMessages.updatePersonalInfo)}
              onPress={updateInformation}
            />
          </View>
        </ScrollView>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: GridBasis },
});
