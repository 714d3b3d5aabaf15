/*
 * Lays out a message as two groups: the image with the texts at the top, and the button at the
 * bottom. The image can be an icon, an illustration or both, as neither excludes the other. Apart
 * from the primary text, each part is left out if its props are missing. The component holds no
 * state, and a press goes straight to the caller's callback.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Box } from '../../foundations/box/Box';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { Illustration } from '../../foundations/illustrations/Illustration';
import { type IllustrationName } from '../../foundations/illustrations/IllustrationName';
import { TextAlign, TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';

export interface StaticMessageProps {
  icon?: IconName;
  /**
   * Applies to `icon` only, and has no effect on an illustration.
   */
  iconColor?: string;
  illustrationName?: IllustrationName;
  /**
   * Width and height are passed on as 0 if omitted, so set both together with `illustrationName`.
   */
  illustrationWidth?: number;
  illustrationHeight?: number;
  primaryMessage?: string;
  /** In grid units of 8 px. */
  primaryMessageUpperMargin?: number;
  secondaryMessage?: string;
  /**
   * In the same units, so the default of 1 leaves 8 px below the primary message.
   */
  secondaryMessageUpperMargin?: number;
  /** The button requires both a title and a callback. */
  actionButtonTitle?: string;
  actionButtonType?: ButtonType;
  onPressCallback?: () => void;
  testID?: string;
}

/** Message with an image and an action, for screens without other content. Fills the available space. */
export function StaticMessage({
  icon,
  iconColor,
  illustrationName,
  illustrationWidth = 0,
  illustrationHeight = 0,
  primaryMessage,
  primaryMessageUpperMargin = 2,
  secondaryMessage,
  secondaryMessageUpperMargin = 1,
  actionButtonTitle,
  actionButtonType = ButtonType.Primary,
  onPressCallback,
  testID,
}: StaticMessageProps) {
  return (
    <View style={styles.message} testID={testID}>
      <View style={styles.centred}>
        {icon && <Icon name={icon} size={128} color={iconColor} />}
        {illustrationName && (
          <Illustration name={illustrationName} width={illustrationWidth} height={illustrationHeight} />
        )}
        <Box margin={[primaryMessageUpperMargin, 0, 0]} style={styles.centred}>
          <Text size={TextSize.size16} weight={TextWeight.Bold} align={TextAlign.Center}>
            {primaryMessage}
          </Text>
          {!!secondaryMessage && (
            <Box margin={[secondaryMessageUpperMargin, 0, 0]}>
              <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center}>
                {secondaryMessage}
              </Text>
            </Box>
          )}
        </Box>
      </View>
      {!!actionButtonTitle && onPressCallback && (
        <Button type={actionButtonType} size={ButtonSize.Medium} title={actionButtonTitle} onPress={onPressCallback} />
      )}
    </View>
  );
}

/**
 * `space-between` pushes the button to the bottom edge. Without a button, the first group is the
 * only child and stays at the top. `flexGrow` has an effect only if the parent has free height.
 */
const styles = StyleSheet.create({
  message: { flexGrow: 1, width: '100%', justifyContent: 'space-between' },
  centred: { alignItems: 'center' },
});
