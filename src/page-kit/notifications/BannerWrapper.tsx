import { type ReactNode, type Ref, useEffect, useReducer, useState } from 'react';
import { type LayoutChangeEvent, Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { Banner, BannerType, GridBasis, useTheme } from '~/design-system/funding';
import { runAfter } from '~/platform/clock';
import { AppMode, useAppMode } from '../host-type/AppModeProvider';
import { getWebStyles } from '../ui/platformStyles';
import { useResponsive } from '../ui/useResponsive';
import { type BannerAction, BannerContext, type BannerItem, bannerReducer, useBannerDispatch } from './bannerStack';

export const MAX_BANNER_HEIGHT = 400;
export const MAX_BANNER_WIDTH = 500;
export const MAX_BANNER_WIDTH_HUB = 600;
export const testIds = { mainContainer: 'mainContainer', banner: 'banner' };

/** Space below content that fills the screen, in pixels. */
const FULL_BLEED_BOTTOM_MARGIN = 54;

type Props = {
  children?: ReactNode;
  height?: number;
  /** For content that fills the screen, such as a web view. Disables banners and scrolling. */
  noPadding?: boolean;
  isHub?: boolean;
  /**
   * Whether this is an overlay that hides the page's banners. New banners are then shown here and also added to the
   * page, where they stay until they are removed.
   */
  coversPage?: boolean;
  /**
   * Removes the container's transform in browsers, because content with a fixed position would be relative to the
   * container instead of the window.
   */
  disableContainerTransform?: boolean;
  onContentLayoutChange?: (event: LayoutChangeEvent) => void;
  ref?: Ref<ScrollView>;
};

/** Shows the newest banner of a screen above its content. */
export function BannerWrapper({
  children,
  height,
  noPadding = false,
  isHub = false,
  coversPage = false,
  disableContainerTransform = false,
  onContentLayoutChange,
  ref,
}: Props) {
  const [stack, updateStack] = useReducer(bannerReducer, []);
  const dispatchToPage = useBannerDispatch();
  const dispatch = (action: BannerAction) => {
    updateStack(action);
    if (coversPage) dispatchToPage(action);
  };
  const displayedBanner = useDisplayedBanner(stack.at(-1));
  const isOpen = stack.length > 0;
  const spacing = useBannerSpacing(isHub, isOpen);

  const banner = (
    <View style={[styles.banner, { maxWidth: isHub ? MAX_BANNER_WIDTH_HUB : MAX_BANNER_WIDTH }, spacing]}>
      <Banner
        show={isOpen}
        maxHeight={MAX_BANNER_HEIGHT}
        type={displayedBanner?.type ?? BannerType.Information}
        contentDeprecated={displayedBanner?.contentDeprecated}
        onClosePress={displayedBanner?.onClosePress}
        testID={testIds.banner}
      />
    </View>
  );
  if (isHub)
    return (
      <BannerContext value={dispatch}>
        <View style={{ height }}>
          <View style={getWebStyles(styles.sticky)}>{banner}</View>
          {children}
        </View>
      </BannerContext>
    );
  // Both layouts use the same elements, so that the content keeps its state when `noPadding` changes.
  const container: ViewStyle = {
    height: noPadding && height !== undefined ? height - FULL_BLEED_BOTTOM_MARGIN : height,
  };
  if (disableContainerTransform && Platform.OS === 'web') container.transform = 'none';
  return (
    <BannerContext value={dispatch}>
      <ScrollView
        ref={ref}
        testID={noPadding ? undefined : testIds.mainContainer}
        scrollEnabled={!noPadding}
        stickyHeaderIndices={[0]}
        style={container}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <View>{!noPadding && banner}</View>
        <View style={styles.grow} onLayout={noPadding ? undefined : onContentLayoutChange}>
          {children}
        </View>
      </ScrollView>
    </BannerContext>
  );
}

/** Returns the newest banner. After it has been removed, keeps returning it until the closing animation has ended. */
function useDisplayedBanner(newest: BannerItem | undefined) {
  const { animations } = useTheme();
  const [lastBanner, setLastBanner] = useState(newest);
  if (newest && newest !== lastBanner) setLastBanner(newest);
  useEffect(
    () => (newest ? undefined : runAfter(animations.tappableDuration, () => setLastBanner(undefined))),
    [newest, animations.tappableDuration],
  );
  return newest ?? lastBanner;
}

function useBannerSpacing(isHub: boolean, isOpen: boolean): ViewStyle | undefined {
  const isInApp = useAppMode() === AppMode.Halvix;
  const { isSmallOrLess } = useResponsive();
  if (!isOpen) return undefined;
  const side = isInApp || isSmallOrLess ? GridBasis : 0;
  return { paddingHorizontal: side, paddingTop: isHub ? 0 : GridBasis, paddingBottom: 2 * GridBasis };
}

const styles = StyleSheet.create({
  /** Keeps the banner visible while the user scrolls down a long page. React Native's types don't include `sticky`. */
  sticky: { position: 'sticky', top: 0, zIndex: 20 } as unknown as ViewStyle,
  banner: { width: '100%', alignSelf: 'center' },
  content: { flexGrow: 1 },
  grow: { flexGrow: 1 },
});
