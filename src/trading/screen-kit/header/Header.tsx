import { StyleSheet, View, type ViewProps } from 'react-native';
import { GridBasis, useContentColumnInset, useTheme } from '~/design-system';
import { useSafeArea } from '../device/useSafeArea';

/** Thickness of the line below a header, in pixels. Also used for other borders that should match it. */
export const HEADER_DIVIDER_BORDER_WIDTH = 2;

type HeaderProps = ViewProps & {
  /** Whether the header overlays the content instead of taking up space. */
  isFloating?: boolean;
};

/** Header with top padding for the device's status bar, or a small default padding if there is none. */
export function Header({ isFloating = false, ...rest }: HeaderProps) {
  const { backgroundPrimary } = useTheme().colors;
  const { top } = useSafeArea();
  const headerStyle = { paddingTop: Math.max(top, 1.5 * GridBasis), backgroundColor: backgroundPrimary };
  return <View {...rest} style={[styles.header, isFloating && styles.floating, headerStyle]} />;
}

/** Top row of a header, with a divider below it. */
export function HeaderNav(props: ViewProps) {
  const { interactiveSecondary } = useTheme().colors;
  const paddingHorizontal = 2 * GridBasis + useContentColumnInset();
  return <View {...props} style={[styles.nav, { paddingHorizontal, borderBottomColor: interactiveSecondary }]} />;
}

export function HeaderDividerLine() {
  const { interactiveSecondary } = useTheme().colors;
  return <View style={[styles.line, { backgroundColor: interactiveSecondary }]} />;
}

const styles = StyleSheet.create({
  header: { width: '100%', zIndex: 1 },
  floating: { position: 'absolute', top: 0 },
  nav: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 2,
    paddingBottom: 2 * GridBasis,
    borderBottomWidth: HEADER_DIVIDER_BORDER_WIDTH,
  },
  line: { width: '100%', height: HEADER_DIVIDER_BORDER_WIDTH },
});
