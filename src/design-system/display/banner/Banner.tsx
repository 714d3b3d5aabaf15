/*
 * Slides a message card open and closed by animating its maximum height between 0 and a limit that
 * follows the font size. The parent controls visibility through `show`, while the card itself
 * stays mounted and measures its own height. That measurement keeps the content mounted during the
 * closing animation and removes it at the end. A live region around the content announces the
 * title and description, and `BannerContent` lays out the icon, texts, actions and close button.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { LiveRegion } from '~/platform/LiveRegion';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Link } from '../../controls/link/Link';
import { LinkType } from '../../controls/link/LinkType';
import { useShieldOnChange } from '../../foundations/root/useShield';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { getShadowCss, type ShadowStyle } from '../../foundations/theme/shadows';
import { Color } from '../../foundations/theme/Color';
import { Theme } from '../../foundations/theme/Theme';
import { useScaledTextHeight } from '../../foundations/theme/useScaledTextHeight';
import { useTheme } from '../../foundations/theme/useTheme';
import { BannerCloseButton } from './BannerCloseButton';
import { BannerIcon } from './BannerIcon';
import { BannerType } from './BannerType';

export interface BannerProps {
  /** Controlled by the parent component, which has to hide the banner in `onClosePress`. */
  show: boolean;
  /** Maximum height at the default font size, in pixels. */
  maxHeight: number;
  /**
   * Selects the icon, and errors are announced as urgent. If omitted, a neutral icon is shown.
   */
  type?: BannerType;
  title?: string;
  description?: string;
  /** Displayed below the description. */
  contentDeprecated?: ReactNode;
  /**
   * Shown only together with `onButtonPress`, just as `linkLabel` needs `linkUrl`.
   */
  buttonLabel?: string;
  onButtonPress?: () => void;
  linkLabel?: string;
  linkUrl?: string;
  /**
   * If omitted, there is no close button.
   */
  onClosePress?: () => void;
  testID?: string;
}

/**
 * The opacity of 0 is only a placeholder, which the banner replaces with 0.48 in the dark theme
 * and 0.12 otherwise.
 */
const shadow: ShadowStyle = { color: Color.greyBlue999, offsetX: 0, offsetY: 10, radius: 32, opacity: 0, elevation: 0 };

/** Message card that slides open above a screen's content. */
export function Banner({ show, maxHeight: unscaledMaxHeight, testID, ...message }: BannerProps) {
  // Also limits the row and the content, which keep this limit while the card shrinks. They are
  // therefore cut off by the card's edge instead of being squeezed.
  const maxHeight = useScaledTextHeight(unscaledMaxHeight);
  // `type` is the theme's type here. The banner's own type is `message.type`.
  const { type, colors, animations } = useTheme();
  // Last measured height of the card. After `show` turns false it stays above 0 until the card has
  // closed, for example 48 and finally 0, and only then is the content unmounted. Touches are
  // already ignored from the start of closing, and the announced text is emptied, so opening again
  // counts as a new message.
  const [height, setHeight] = useState(0);
  // Opening and closing moves the content below, so the second tap of a double tap must be blocked.
  useShieldOnChange(show);
  return (
    <Animated.View
      testID={testID}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[
        styles.card,
        getShadowCss({ ...shadow, opacity: type === Theme.Dark ? 0.48 : 0.12 }),
        {
          backgroundColor: colors.backgroundDark,
          maxHeight: show ? maxHeight : 0,
          transitionProperty: 'maxHeight',
          transitionDuration: animations.tappableDuration,
          transitionTimingFunction: 'ease-in-out',
        },
      ]}
    >
      <LiveRegion
        message={show ? [message.title, message.description].filter(Boolean).join(' ') : ''}
        isUrgent={message.type === BannerType.Error}
        style={[styles.row, { maxHeight, pointerEvents: show ? 'auto' : 'none' }]}
      >
        {/* The content stays visible while the banner closes. */}
        {(show || height > 0) && <BannerContent {...message} maxHeight={maxHeight} testID={testID} />}
      </LiveRegion>
    </Animated.View>
  );
}

/**
 * Receives the scaled maximum height, not the one given by the parent. Each part is rendered only
 * if its data is complete, and the close button sits beside the message column.
 */
function BannerContent({
  maxHeight,
  type,
  title,
  description,
  contentDeprecated,
  buttonLabel,
  onButtonPress,
  linkLabel,
  linkUrl,
  onClosePress,
  testID,
}: Omit<BannerProps, 'show'>) {
  // Converted to booleans, because React Native fails on an empty string rendered directly inside
  // a view. This flag also decides the spacing: with text, 12 pixels go above the actions and 12
  // below the column, and without text the actions get only the 12 below.
  const hasText = !!(title || description);
  // A label without a callback would give a button that does nothing, so both are required.
  const hasButton = !!buttonLabel && !!onButtonPress;
  const hasLink = !!linkLabel && !!linkUrl;
  return (
    <View testID={testID && `${testID}_banner-content`} style={[styles.body, { maxHeight }]}>
      <BannerIcon bannerType={type} />
      <View style={[styles.message, hasText && { paddingBottom: 12 }]}>
        {!!title && (
          <Text
            weight={TextWeight.Medium}
            variant={TextVariant.Light}
            lineHeight={1.5}
            style={!!description && styles.title}
          >
            {title}
          </Text>
        )}
        {!!description && (
          <Text size={TextSize.size14} variant={TextVariant.Quaternary} lineHeight={1.42857}>
            {description}
          </Text>
        )}
        {!!contentDeprecated && <View style={styles.content}>{contentDeprecated}</View>}
        {(hasButton || hasLink) && (
          <View style={[styles.actions, hasText ? { paddingTop: 12 } : { paddingBottom: 12 }]}>
            {hasButton && (
              <Button
                fit
                type={ButtonType.Primary}
                size={ButtonSize.Small}
                title={buttonLabel}
                onPress={onButtonPress}
              />
            )}
            {hasLink && <Link type={LinkType.Secondary} title={linkLabel} url={linkUrl} />}
          </View>
        )}
      </View>
      {onClosePress && <BannerCloseButton onPress={onClosePress} testID={testID && `${testID}_close-button`} />}
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the card is what makes the height animation work, because content beyond
 * the current height would otherwise remain visible.
 */
const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: 5, overflow: 'hidden' },
  row: { flexDirection: 'row', width: '100%', paddingVertical: 4, paddingRight: 4 },
  body: { flexDirection: 'row', width: '100%' },
  message: { flex: 1, marginTop: 8 },
  title: { marginBottom: 2 },
  content: { width: '100%' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, rowGap: 8 },
});
