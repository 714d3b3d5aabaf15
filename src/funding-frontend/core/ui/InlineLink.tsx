import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { openUrl } from '~/platform/opener';

type Props = { children: string; size?: TextSize } & ({ onPress: () => void } | { url: string });

/** A link in a running text. It is a text itself: phones set any other view with its foot on the line. */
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

/** What stands out in a running text. */
export const BoldText = ({ children, size = TextSize.size14 }: { children: string; size?: TextSize }) => (
  <Text size={size} weight={TextWeight.Bold}>
    {children}
  </Text>
);
