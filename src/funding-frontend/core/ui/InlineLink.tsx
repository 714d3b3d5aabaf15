import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { openUrl } from '~/platform/opener';

type Props = { children: string; size?: TextSize } & ({ onPress: () => void } | { url: string });

/**
 * Link within text. Must be a `Text`, because native platforms would place the bottom edge of any other view on the
 * baseline.
 */
export const InlineLink = ({ children, size = TextSize.size14, ...to }: Props) => (
  <Text
    role="link"
    onPress={'url' in to ? () => void openUrl(to.url) : to.onPress}
    size={size}
    weight={TextWeight.Medium}
    variant={TextVariant.Info}
  >
    {children}
  </Text>
);

export const BoldText = ({ children, size = TextSize.size14 }: { children: string; size?: TextSize }) => (
  <Text size={size} weight={TextWeight.Bold}>
    {children}
  </Text>
);
