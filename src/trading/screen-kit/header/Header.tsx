import { StyleSheet, View, type ViewProps } from 'react-native';
import { GridBasis, useContentColumnInset, useTheme } from '~/design-system';
import { useSafeArea } from '../device/useSafeArea';

/** Also used by the screens below a header, so that their lines match. */
export const HEADER_DIVIDER_BORDER_WIDTH = 2;

type HeaderProps = ViewProps & {
  /** If true, the header covers the content below it instead of taking up space. */
  isFloating?: boolean;
};

/** Header that starts below the device's status bar. Without a status bar, it has a small padding at the top. */
export function Header({ isFloating = false, ...rest }: HeaderProps) {
  const { backgroundPrimary } = useTheme().colors;
  const { top } = useSafeArea();
  const headerStyle = { paddingTop: Math.max(top, 1.5 * GridBasis), backgroundColor: backgroundPrimary };
  return <View {...rest} style={[styles.header, isFloating && styles.floating, headerStyle]} />;
}

/** Upper row of a header, with a line below it. */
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
