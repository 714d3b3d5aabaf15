import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Button,
  type ButtonProps,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useTheme,
} from '~/design-system';
import { useSafeArea } from '../screen-kit/device/useSafeArea';
import { useIsNarrowScreen } from '../screen-kit/device/useIsNarrowScreen';
import { HeaderNav } from '../screen-kit/header/Header';
import { useCloseScreen } from '../screen-kit/navigation/removeRoute';

type Props = {
  /** Omitted for articles, which show their own title below the header. */
  title?: string;
  titleSize?: TextSize;
  /** Called when the user presses the info button. If omitted, there is no info button. */
  onInfoPress?: () => void;
  infoTestID?: string;
  onClose?: () => void;
  /** Content shown instead of the close button. */
  actions?: ReactNode;
};

/** Header for the news, calendar and sentiment screens, with a back button, a centred title and optional actions. */
export function ScreenHeader({ title, titleSize, onInfoPress, infoTestID, onClose, actions }: Props) {
  const { backgroundPrimary } = useTheme().colors;
  const { top } = useSafeArea();
  const closeScreen = useCloseScreen();
  const isWide = !!onInfoPress || !!actions;
  /** On narrow phones, long words in the title need a smaller font and less space between the buttons. */
  const isCompact = useIsNarrowScreen() && isWide;
  const gap = isCompact ? 0 : GridBasis;
  // Equal widths on both sides keep the title centred.
  const side = [styles.side, { gap, width: isWide ? 2 * BUTTON_SIZE + gap : BUTTON_SIZE }];
  return (
    <View style={{ paddingTop: Math.max(top, GridBasis), backgroundColor: backgroundPrimary }}>
      <HeaderNav>
        <View style={side}>
          <HeaderButton icon={IconName.ChevronLeft} onPress={closeScreen} />
          {onInfoPress && <HeaderButton icon={IconName.Info2} onPress={onInfoPress} testID={infoTestID} />}
        </View>
        {title && (
          <Text
            role="heading"
            aria-level={1}
            size={isCompact ? TextSize.size13 : (titleSize ?? TextSize.size16)}
            weight={TextWeight.Bold}
            align={TextAlign.Center}
            numberOfLines={2}
            style={styles.title}
          >
            {title}
          </Text>
        )}
        <View style={[side, styles.end]}>
          {actions ?? (onClose && <HeaderButton icon={IconName.Close} onPress={onClose} />)}
        </View>
      </HeaderNav>
    </View>
  );
}

const BUTTON_SIZE = 5 * GridBasis;

type HeaderButtonProps = Pick<ButtonProps, 'onPress' | 'testID' | 'aria-label' | 'aria-expanded'> & { icon: IconName };

export const HeaderButton = (props: HeaderButtonProps) => (
  <Button {...props} type={ButtonType.Transparent} size={ButtonSize.Medium} />
);

const styles = StyleSheet.create({
  side: { flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  title: { flex: 1 },
});
