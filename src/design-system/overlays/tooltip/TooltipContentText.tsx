import { useState } from 'react';
import { Platform, Text, View } from 'react-native';
import { useTheme } from '../../foundations/theme/useTheme';
import { type TooltipType } from './enumerations';
import { tooltipStyles, tooltipTones } from './tooltipStyles';

export interface TooltipContentTextProps {
  type?: TooltipType;
  children?: string;
  /** Called with the width of the text on a single line. */
  setTooltipContentWidth?: (width: number) => void;
}

/** Tooltip text. If its width is measured, it doesn't wrap, so that the bubble can adapt to it. */
export function TooltipContentText({ type, children = '', setTooltipContentWidth }: TooltipContentTextProps) {
  const { colors } = useTheme();
  const [textWidth, setTextWidth] = useState(0);
  const style = [tooltipStyles.text, type && { color: colors[tooltipTones[type].text] }];
  if (!setTooltipContentWidth) return <Text style={style}>{children}</Text>;

  const text = children.replaceAll(' ', '\u00a0');
  if (Platform.OS === 'web')
    return (
      <Text style={style} onLayout={({ nativeEvent }) => setTooltipContentWidth(nativeEvent.layout.width)}>
        {text}
      </Text>
    );
  return (
    <View
      style={{ width: textWidth || undefined }}
      onLayout={({ nativeEvent }) => setTooltipContentWidth(nativeEvent.layout.width)}
    >
      <Text style={style} onTextLayout={({ nativeEvent }) => setTextWidth((nativeEvent.lines[0]?.width ?? 0) + 15)}>
        {text}
      </Text>
    </View>
  );
}
