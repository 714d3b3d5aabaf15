import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';

type Props = { children: string; onPress: () => void; size?: TextSize };

/** A link in a running text that does more than open an address. */
export const InlineLink = ({ children, onPress, size = TextSize.size14 }: Props) => (
  <Text role="link" onPress={onPress} size={size} weight={TextWeight.Medium} variant={TextVariant.Info}>
    {children}
  </Text>
);

/** What stands out in a running text. */
export const Strong = ({ children, size = TextSize.size14 }: { children: string; size?: TextSize }) => (
  <Text size={size} weight={TextWeight.Bold}>
    {children}
  </Text>
);
