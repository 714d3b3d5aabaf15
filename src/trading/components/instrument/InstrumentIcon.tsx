/*
 * Draws round instrument icons, either a single image or two overlapping ones for a currency pair.
 * Both variants end in `IconImage`, which shows the image until loading fails and then switches to
 * a letter on a grey circle. That failure is remembered per mounted `IconImage`, so the callers
 * use the URL as its key.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system';
import { autoZIndex, staticPosition } from '../../screen-kit/live/webStyles';
import { firstGlyphUpper, isFallbackIconUrl } from './iconRules';
import { RoundImage } from './RoundImage';

export const SINGLE_ICON_SIZE = 32;
export const PAIR_ICON_SIZE = 20;

export interface InstrumentIconProps {
  /** One URL, or two for a currency pair: base currency first, then quote currency. */
  icons: readonly string[];
  symbol: string;
  /** Size in pixels. Ignored for currency pairs. */
  size?: number;
}

/** Icon for an instrument or currency pair. Falls back to the symbol's first letter if there is no image. */
export const InstrumentIcon = memo(function InstrumentIcon({ icons, symbol, size }: InstrumentIconProps) {
  const [first, second] = icons;
  // Only a list of exactly two URLs is drawn as a pair. An empty list, or one with three or more,
  // reaches `SingleIcon` without a URL and shows the letter.
  if (icons.length === 2) return <PairIcon leftUri={first} rightUri={second} symbol={symbol} />;
  return <SingleIcon uri={icons.length === 1 ? first : undefined} symbol={symbol} size={size} />;
});

export interface SingleIconProps {
  uri?: string;
  symbol: string;
  size?: number;
}

/**
 * The key remounts `IconImage` when the URL changes. Without it, one failed image would keep the
 * placeholder in place for the next instrument shown by the same component.
 */
export const SingleIcon = memo(function SingleIcon({ uri, symbol, size = SINGLE_ICON_SIZE }: SingleIconProps) {
  return (
    <IconImage
      key={uri}
      uri={isFallbackIconUrl(uri) ? undefined : uri}
      size={size}
      letter={firstGlyphUpper(symbol)}
      textSize={TextSize.size18}
    />
  );
});

export interface PairIconProps {
  leftUri?: string;
  rightUri?: string;
  symbol: string;
}

/**
 * The order of the children matters, because later ones are painted on top: quote icon, halo, then
 * base icon. The halo has the background colour and sits 2 px up and to the right of the base
 * icon, which leaves a thin gap where the two icons overlap.
 */
export const PairIcon = memo(function PairIcon({ leftUri, rightUri, symbol }: PairIconProps) {
  const { backgroundPrimary } = useTheme().colors;
  const iconProps = { size: PAIR_ICON_SIZE, letter: firstGlyphUpper(symbol), textSize: TextSize.size13 };
  return (
    <View style={[styles.pair, autoZIndex]}>
      <View style={styles.quote}>
        <IconImage key={rightUri} uri={rightUri} {...iconProps} />
      </View>
      <View style={[styles.halo, { backgroundColor: backgroundPrimary }]} />
      <View style={styles.base}>
        <IconImage key={leftUri} uri={leftUri} {...iconProps} />
      </View>
    </View>
  );
});

interface IconImageProps extends PlaceholderIconProps {
  uri: string | undefined;
}

function IconImage({ uri, ...placeholder }: IconImageProps) {
  // Set to true on an error and never reset here. A new attempt needs a new key or a remount.
  const [hasFailed, setHasFailed] = useState(false);
  if (!uri || hasFailed) return <PlaceholderIcon {...placeholder} />;
  return <RoundImage uri={uri} size={placeholder.size} onError={() => setHasFailed(true)} />;
}

export interface PlaceholderIconProps {
  size: number;
  letter?: string;
  textSize?: TextSize;
}

/**
 * The question mark replaces only an undefined `letter`, not an empty string.
 */
export const PlaceholderIcon = memo(function PlaceholderIcon({
  size,
  letter = '?',
  textSize = TextSize.size18,
}: PlaceholderIconProps) {
  const { backgroundDisabled } = useTheme().colors;
  const circleStyle = { width: size, height: size, borderRadius: size / 2, backgroundColor: backgroundDisabled };
  return (
    <View aria-hidden style={[styles.placeholder, staticPosition, circleStyle]}>
      <Text size={textSize} weight={TextWeight.Bold} variant={TextVariant.Tertiary} lineHeight={1}>
        {firstGlyphUpper(letter)}
      </Text>
    </View>
  );
});

const pairCircleStyle = { width: PAIR_ICON_SIZE, height: PAIR_ICON_SIZE, borderRadius: PAIR_ICON_SIZE / 2 } as const;

/**
 * The pair's box is 20 + 12 = 32 px, the same as the default single icon, so both line up in
 * lists. The base icon covers 0 to 20 px from the left and the quote icon 12 to 32 px, an overlap
 * of 8 px. Changing one size means checking the others.
 */
const styles = StyleSheet.create({
  pair: { width: PAIR_ICON_SIZE + 12, height: PAIR_ICON_SIZE + 12 },
  quote: { position: 'absolute', top: 0, right: 0, ...autoZIndex },
  base: { position: 'absolute', bottom: 0, left: 0, ...autoZIndex },
  halo: { position: 'absolute', bottom: 2, left: 2, ...pairCircleStyle, ...autoZIndex },
  placeholder: { alignItems: 'center', justifyContent: 'center' },
});
