import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TooltipInPortal } from '~/design-system';
import { Text, TextSize, TextVariant, TooltipPlacement, TooltipType } from '~/design-system/hub';
import { browser } from '~/platform/browser';

/** A row has room for two lines. What is longer can be pressed, and shows whole in a tooltip. */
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
  // As wide in a tooltip as without one, or the text would again and again be cut and not.
  note: { maxWidth: '100%' },
  whole: { maxWidth: 300 },
});
