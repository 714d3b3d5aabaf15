import { memo, useContext, useEffect, useEffectEvent, useState, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';
import { getInertProps } from '../../display/getInertProps';
import { useLocale } from '../../foundations/locale/useLocale';
import { useTheme } from '../../foundations/theme/useTheme';
import { useWindowSize } from '../../foundations/theme/useWindowSize';
import { ThemeZone } from '../../foundations/theme/zones';
import { Drawer } from '../drawer/Drawer';
import { ContentBehindOverlay } from '../layer/ContentBehindOverlay';
import { ContextMenu } from './ContextMenu';
import { ContextMenuBottomSheet } from './ContextMenuBottomSheet';
import { Select } from './Select';
import { SelectBottomSheet } from './SelectBottomSheet';
import { SelectContext } from './SelectContext';
import { createSelectStore, isSelectEntry, type SelectEntry, type SelectStore } from './selectStore';

/**
 * Renders its descendants' option lists and menus, anchored to their controls or, in narrow windows, in a bottom sheet.
 */
export function SelectProvider({ children }: { children?: ReactNode }) {
  const [store] = useState(createSelectStore);
  return (
    <SafeAreaWrapper>
      <SelectContext value={store}>
        <ContentBehindLists store={store}>{children}</ContentBehindLists>
        <OpenLists store={store} />
      </SelectContext>
    </SafeAreaWrapper>
  );
}

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };
const noMetrics = { insets: noInsets, frame: { x: 0, y: 0, width: 0, height: 0 } };

/**
 * The outermost provider also provides the safe area insets. They need initial values, because `SafeAreaProvider`
 * renders nothing without them.
 */
function SafeAreaWrapper({ children }: { children: ReactNode }) {
  const hasInsets = useContext(SafeAreaInsetsContext) !== null;
  if (hasInsets) return children;
  return <SafeAreaProvider initialMetrics={initialWindowMetrics ?? noMetrics}>{children}</SafeAreaProvider>;
}

const useOpenLists = (store: SelectStore) => useSyncExternalStore(store.subscribe, store.snapshot, store.snapshot);

function ContentBehindLists({ store, children }: { store: SelectStore; children: ReactNode }) {
  const { expanded } = useOpenLists(store);
  return <ContentBehindOverlay isCovered={expanded}>{children}</ContentBehindOverlay>;
}

function OpenLists({ store }: { store: SelectStore }) {
  const { entries, expanded } = useOpenLists(store);
  const { lang } = useLocale();
  const { width, height } = useWindowSize();
  const insets = useContext(SafeAreaInsetsContext) ?? noInsets;

  const closeAll = () => entries.forEach((entry) => entry.onClose());
  const closeAfterResize = useEffectEvent(closeAll);
  useEffect(() => closeAfterResize(), [width, height]);

  const [first] = entries;
  if (!first) return null;
  if (width > ThemeZone.sizes.medium) return entries.map((entry) => <AnchoredEntry key={entry.id} entry={entry} />);

  const fullScreen = !isSelectEntry(first);
  return (
    <Drawer
      fixed
      aria-label={isSelectEntry(first) ? first.drawerTitle || lang('select') : first['aria-label']}
      expanded={expanded}
      fullScreen={fullScreen}
      height={fullScreen ? height - insets.top : 0.6 * height}
      onBackdropPress={store.collapse}
      onClose={closeAll}
    >
      {entries.map((entry) => (
        <BottomSheetEntry key={entry.id} entry={entry} isCovered={entry !== entries.at(-1)} onCancel={store.collapse} />
      ))}
    </Drawer>
  );
}

// Memoised manually, so that an entry is re-rendered only when it changes. Otherwise, a select inside a menu would
// cause an infinite loop, because it re-renders the menu, which re-renders the select's parent.
const AnchoredEntry = memo(({ entry }: { entry: SelectEntry }) =>
  isSelectEntry(entry) ? <Select {...entry} /> : <ContextMenu {...entry} />,
);

/**
 * Option list or menu that fills the bottom sheet. If several are open, the most recently opened one covers the others.
 */
const BottomSheetEntry = memo(
  ({ entry, isCovered, onCancel }: { entry: SelectEntry; isCovered: boolean; onCancel: () => void }) => {
    const { colors } = useTheme();
    return (
      <View
        {...getInertProps(isCovered)}
        style={[StyleSheet.absoluteFill, { backgroundColor: colors.backgroundTertiary }]}
      >
        {isSelectEntry(entry) ? (
          <SelectBottomSheet {...entry} onCancel={onCancel} />
        ) : (
          <ContextMenuBottomSheet {...entry} />
        )}
      </View>
    );
  },
);
