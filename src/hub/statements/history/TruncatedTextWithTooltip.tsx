import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TooltipInPortal } from '~/design-system';
import { Text, TextSize, TextVariant, TooltipPlacement, TooltipType } from '~/design-system/hub';
import { browser } from '~/platform/browser';

/** Text truncated to two lines. If it doesn't fit, pressing it shows the full text in a tooltip. */
export function TruncatedTextWithTooltip({ text }: { text: string }) {
  const [isTruncated, setIsTruncated] = useState(false);
  const textRef = useRef<ComponentRef<typeof Text>>(null);
  const clampedText = (
    <Text
      ref={textRef}
      size={TextSize.size12}
      numberOfLines={2}
      onLayout={() => setIsTruncated(browser.isTruncated(textRef.current))}
    >
      {text}
    </Text>
  );
  return (
    <View style={styles.note}>
      {isTruncated ? (
        <TooltipInPortal
          useTooltipContentWidth
          type={TooltipType.InfoDark}
          placement={TooltipPlacement.Bottom}
          content={
            <Text size={TextSize.size13} variant={TextVariant.Light} style={styles.whole}>
              {text}
            </Text>
          }
        >
          {clampedText}
        </TooltipInPortal>
      ) : (
        clampedText
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the width the same with and without a tooltip. Otherwise the text could keep switching between truncated and
  // not truncated.
  note: { maxWidth: '100%' },
  whole: { maxWidth: 300 },
});
