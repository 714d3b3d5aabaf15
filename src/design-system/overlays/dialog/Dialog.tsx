import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { type TextTransform } from '../../foundations/text/enumerations';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { DialogSeverity } from './DialogSeverity';

export interface DialogProps {
  acceptButtonTitle?: string;
  onAcceptButtonPress?: () => void;
  acceptButtonDisabled?: boolean;
  acceptButtonTitleVariant?: TextTransform;
  /** The cancel button requires both a title and a callback. */
  cancelButtonTitle?: string;
  onCancelButtonPress?: () => void;
  cancelButtonTitleVariant?: TextTransform;
  severity?: DialogSeverity;
  headerIcon?: IconName;
  headerIconColor?: string;
  testID?: string;
  children?: ReactNode;
}

/** Window height below which the buttons are side by side and the message can scroll, in pixels. */
const LOW_WINDOW_HEIGHT = 480;

/**
 * Question or message with one or two buttons. Doesn't open a window, so render it in a modal, a drawer or a screen.
 */
export function Dialog({
  acceptButtonTitle,
  onAcceptButtonPress,
  acceptButtonDisabled = false,
  acceptButtonTitleVariant,
  cancelButtonTitle,
  onCancelButtonPress,
  cancelButtonTitleVariant,
  severity = DialogSeverity.Regular,
  headerIcon,
  headerIconColor,
  testID,
  children,
}: DialogProps) {
  const { colors, zone } = useTheme();
  const { height } = zone.layout;
  const isLowWindow = height < LOW_WINDOW_HEIGHT;
  // With a larger font, the message needs more space.
  const isScrollable = height / Math.max(zone.fontScale, 1) < LOW_WINDOW_HEIGHT;
  const buttonStyle = isLowWindow && styles.beside;
  return (
    <View style={[styles.dialog, isScrollable && styles.shrinking, isLowWindow && styles.low]} testID={testID}>
      <ScrollView alwaysBounceVertical={false} style={[styles.message, isScrollable && styles.shrinking]}>
        {headerIcon && (
          <View style={styles.icon}>
            <Icon name={headerIcon} size={56} color={headerIconColor || colors.interactivePrimary} />
          </View>
        )}
        {children}
      </ScrollView>
      <View style={[styles.actions, isLowWindow && styles.row]}>
        <View style={buttonStyle}>
          <Button
            type={severity === DialogSeverity.High ? ButtonType.Sell : ButtonType.Primary}
            size={ButtonSize.Large}
            title={acceptButtonTitle}
            titleVariant={acceptButtonTitleVariant}
            disabled={acceptButtonDisabled}
            onPress={onAcceptButtonPress}
          />
        </View>
        {!!cancelButtonTitle && onCancelButtonPress && (
          <View style={buttonStyle}>
            <Button
              type={ButtonType.Tertiary}
              size={ButtonSize.Large}
              title={cancelButtonTitle}
              titleVariant={cancelButtonTitleVariant}
              onPress={onCancelButtonPress}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: {
    flexGrow: 1,
    width: '100%',
    justifyContent: 'space-between',
    gap: 2 * GridBasis,
    paddingVertical: 4 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
  },
  low: { paddingVertical: 2 * GridBasis },
  // Lets a slightly too long message extend into the bottom margin instead of being clipped.
  message: { flexGrow: 0, flexShrink: 0 },
  shrinking: { flexShrink: 1 },
  icon: { alignItems: 'center', marginBottom: 4 * GridBasis },
  actions: { width: '100%', gap: GridBasis },
  row: { flexDirection: 'row' },
  beside: { flex: 1 },
});
