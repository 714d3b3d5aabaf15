import { memo, useContext, useEffect, useEffectEvent, useState, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';
import { outOfReach } from '../../display/outOfReach';
import { useLocale } from '../../foundations/locale/useLocale';
import { useTheme } from '../../foundations/theme/useTheme';
import { useWindowSize } from '../../foundations/theme/useWindowSize';
import { ThemeZone } from '../../foundations/theme/zones';
import { Drawer } from '../drawer/Drawer';
import { Behind } from '../layer/Behind';
import { ContextMenu } from './ContextMenu';
import { ContextMenuBottomSheet } from './ContextMenuBottomSheet';
import { Select } from './Select';
import { SelectBottomSheet } from './SelectBottomSheet';
import { SelectContext } from './SelectContext';
import { createSelectHost, isSelect, type SelectEntry, type SelectHost } from './selectHost';

/** Draws the option lists and menus of its descendants: beside their controls, or as a sheet on narrow windows. */
export function SelectProvider({ children }: { children?: ReactNode }) {
  const [host] = useState(createSelectHost);
  return (
    <SafeArea>
      <SelectContext value={host}>
        <BehindLists host={host}>{children}</BehindLists>
        <OpenLists host={host} />
      </SelectContext>
    </SafeArea>
  );
}

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };
const noMetrics = { insets: noInsets, frame: { x: 0, y: 0, width: 0, height: 0 } };

/** The outermost provider makes the insets known; with starting values, since nothing is drawn before there are any. */
function SafeArea({ children }: { children: ReactNode }) {
  const isKnown = useContext(SafeAreaInsetsContext) !== null;
  if (isKnown) return children;
  return <SafeAreaProvider initialMetrics={initialWindowMetrics ?? noMetrics}>{children}</SafeAreaProvider>;
}

const useOpenLists = (host: SelectHost) => useSyncExternalStore(host.subscribe, host.snapshot, host.snapshot);

function BehindLists({ host, children }: { host: SelectHost; children: ReactNode }) {
  const { expanded } = useOpenLists(host);
  return <Behind isCovered={expanded}>{children}</Behind>;
}

function OpenLists({ host }: { host: SelectHost }) {
  const { entries, expanded } = useOpenLists(host);
  const { lang } = useLocale();
  const { width, height } = useWindowSize();
  const insets = useContext(SafeAreaInsetsContext) ?? noInsets;

  const closeAll = () => entries.forEach((entry) => entry.onClose());
  const closeMisplaced = useEffectEvent(closeAll);
  useEffect(() => closeMisplaced(), [width, height]);

  const [first] = entries;
  if (!first) return null;
  if (width > ThemeZone.sizes.medium) return entries.map((entry) => <Anchored key={entry.id} entry={entry} />);

  const fullScreen = !isSelect(first);
  return (
    <Drawer
      fixed
      aria-label={isSelect(first) ? first.drawerTitle || lang('select') : first['aria-label']}
      expanded={expanded}
      fullScreen={fullScreen}
      height={fullScreen ? height - insets.top : 0.6 * height}
      onBackdropPress={host.collapse}
      onClose={closeAll}
    >
      {entries.map((entry) => (
        <Page key={entry.id} entry={entry} isCovered={entry !== entries.at(-1)} onCancel={host.collapse} />
      ))}
    </Drawer>
  );
}

// An entry is drawn again only when it changes itself: a select inside a menu would else redraw the menu, the menu
// would redraw the select's owner, and so on without end.
const Anchored = memo(({ entry }: { entry: SelectEntry }) =>
  isSelect(entry) ? <Select {...entry} /> : <ContextMenu {...entry} />,
);

/** Fills the sheet; what was opened later covers what was open. */
const Page = memo(
  ({ entry, isCovered, onCancel }: { entry: SelectEntry; isCovered: boolean; onCancel: () => void }) => {
    const { colors } = useTheme();
    return (
      <View
        {...outOfReach(isCovered)}
        style={[StyleSheet.absoluteFill, { backgroundColor: colors.backgroundTertiary }]}
      >
        {isSelect(entry) ? <SelectBottomSheet {...entry} onCancel={onCancel} /> : <ContextMenuBottomSheet {...entry} />}
      </View>
    );
  },
);
