import { Pressable } from 'react-native';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';

/** Link in an inline notification. */
export const InlineNotificationActionComponent = ({ title, onPress }: { title: string; onPress?: () => void }) => (
  <Pressable role="button" onPress={onPress} hitSlop={12} style={({ pressed }) => pressed && { opacity: 0.5 }}>
    <Text size={TextSize.size14} variant={TextVariant.Info} weight={TextWeight.SemiBold}>
      {title}
    </Text>
  </Pressable>
);
