import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TooltipInPortal } from '~/design-system';
import { Text, TextSize, TextVariant, TooltipPlacement, TooltipType } from '~/design-system/hub';
import { browser } from '~/platform/browser';

/** Text with up to two lines. If it is longer, the user can press it to see all of it in a tooltip. */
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
  // The width must be the same with and without a tooltip. Otherwise the component would keep switching between the
  // two.
  note: { maxWidth: '100%' },
  whole: { maxWidth: 300 },
});
