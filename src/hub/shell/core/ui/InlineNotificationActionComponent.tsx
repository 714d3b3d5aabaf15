/*
 * Renders a notification's action as pressable text, with a touch area that extends 12 units
 * beyond it on each side.
 */
import { Pressable } from 'react-native';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';

export const InlineNotificationActionComponent = ({ onPress, title }: { onPress: () => void; title: string }) => (
  <Pressable role="button" hitSlop={12} onPress={onPress}>
    <Text size={TextSize.size14} variant={TextVariant.Info} weight={TextWeight.SemiBold}>
      {title}
    </Text>
  </Pressable>
);
