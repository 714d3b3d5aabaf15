import { useEffect, useState, type ReactNode } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { announceOnIos } from '~/platform/announceOnIos';
import { getImageProps } from '~/platform/getImageProps';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useHover } from '../../foundations/interaction/useHover';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { TooltipHorizontalPlacement, TooltipType } from '../../overlays/tooltip/enumerations';
import { Tooltip } from '../../overlays/tooltip/Tooltip';
import { TooltipContentText } from '../../overlays/tooltip/TooltipContentText';
import { CopyType } from './CopyType';
import { useCopyToClipboard } from './useCopyToClipboard';

export interface CopyProps {
  content?: string;
  type?: CopyType;
  /** Displayed above the content if the type is `Extended`. */
  description?: string;
  /** Displayed below the content if the type is `Extended`. */
  badge?: ReactNode;
  /** Width of the text, in pixels. Defaults to the available width. */
  width?: number;
  testID?: string;
}

/** Text that is copied to the clipboard when pressed. */
export function Copy({ content = '', type, description, badge, width, testID = 'copy' }: CopyProps) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  const { isCopied, copy } = useCopyToClipboard(content);
  const { isHovered, hoverRef } = useHover();
  // Initially wide enough to measure the hint on a single line.
  const [hintWidth, setHintWidth] = useState(200);

  const isExtended = type === CopyType.Extended;
  const isCompact = type === CopyType.Compact;
  const hint = lang(isCopied ? 'copied' : 'copy_to_clipboard');
  const isHintShown = isHovered || isCopied;
  useEffect(() => {
    if (isCopied) announceOnIos(hint);
  }, [isCopied, hint]);
  return (
    <Pressable
      ref={hoverRef}
      role="button"
      aria-live="polite"
      onPress={copy}
      testID={testID}
      style={({ pressed }) => [
        styles.row,
        isExtended && [styles.extended, { backgroundColor: colors.fieldPrimary }],
        isExtended && isCopied && { borderColor: colors.interactiveSuccess },
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.text, width === undefined ? styles.flexible : { width }]}>
        {isExtended && !!description && (
          <Text size={TextSize.size12} lineHeight={1.33333} variant={TextVariant.Secondary}>
            {description}
          </Text>
        )}
        <Text
          size={isCompact ? TextSize.size12 : TextSize.size14}
          lineHeight={isCompact ? 1.33333 : 1.42857}
          variant={isCompact ? TextVariant.Secondary : TextVariant.Primary}
        >
          {content}
        </Text>
        {isExtended && badge && <View style={styles.badge}>{badge}</View>}
      </View>
      <Tooltip
        type={TooltipType.Info}
        horizontalPlacement={TooltipHorizontalPlacement.Center}
        active={isHintShown}
        // Phones need additional width for the bubble's padding. Browsers widen the bubble automatically.
        contentWidth={hintWidth + (Platform.OS === 'web' ? 0 : 2 * GridBasis)}
        content={() => <CopyTooltipContent hint={hint} setTooltipWidth={setHintWidth} />}
      >
        {/* Keeps the hint in the button's accessible name while the tooltip is hidden. */}
        <View {...(!isHintShown && getImageProps(hint))}>
          <Icon
            name={isCopied ? IconName.Checkmark : IconName.Copy}
            color={isCopied ? colors.interactiveSuccess : colors.interactivePrimary}
          />
        </View>
      </Tooltip>
    </Pressable>
  );
}

/**
 * Tooltip text. A row layout keeps the text at its natural width, so that the bubble can shrink when the text becomes
 * shorter.
 */
function CopyTooltipContent({ hint, setTooltipWidth }: { hint: string; setTooltipWidth: (width: number) => void }) {
  return (
    <View style={styles.hint}>
      <TooltipContentText key={hint} type={TooltipType.Info} setTooltipContentWidth={setTooltipWidth}>
        {hint}
      </TooltipContentText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  extended: { paddingTop: 8, paddingRight: 10, paddingBottom: 8, paddingLeft: 12 },
  hint: { flexDirection: 'row' },
  pressed: { opacity: 0.72 },
  text: { justifyContent: 'center', gap: 2 },
  flexible: { flex: 1 },
  badge: { paddingTop: 4, flexDirection: 'row' },
});
