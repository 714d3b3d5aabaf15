import { StyleSheet, View } from 'react-native';
import { Dropdown } from '../../controls/dropdown/Dropdown';
import { DropdownPosition } from '../../controls/dropdown/DropdownPosition';
import { useAccessibilityLabel } from '../../controls/useAccessibilityLabel';
import { IconName } from '../../foundations/icons/IconName';
import { getColumnTitle, type TableColumn } from './columns';

export interface ColumnSelectorProps<Item extends object> {
  columns: readonly TableColumn<Item>[];
  visibleColumns: readonly TableColumn<Item>[];
  setVisibleColumns: (columns: TableColumn<Item>[]) => void;
  showAllText: string;
}

export function ColumnSelector<Item extends object>({
  columns,
  visibleColumns,
  setVisibleColumns,
  showAllText,
}: ColumnSelectorProps<Item>) {
  const name = useAccessibilityLabel({ icon: IconName.Settings });
  const isVisible = ({ name }: TableColumn<Item>) => visibleColumns.some((column) => column.name === name);
  const hideableColumns = columns.filter((column) => !column.alwaysVisible);
  const areAllVisible = hideableColumns.every(isVisible);

  const handleSelection = (index: number) => {
    const toggledColumn = hideableColumns[index - 1];
    if (toggledColumn) setVisibleColumns(columns.filter((column) => isVisible(column) !== (column === toggledColumn)));
    else setVisibleColumns(columns.filter((column) => column.alwaysVisible || !areAllVisible));
  };
  return (
    <View style={styles.selector}>
      <Dropdown
        aria-label={name}
        isIconButtonDropDown
        buttonIcon={{ icon: IconName.Settings, size: 24 }}
        dropdownPosition={DropdownPosition.BottomLeft}
        showSelectedIcon
        highlightHovered
        allowMultiselect
        dropdownItems={[
          {
            key: 'show_all',
            text: showAllText,
            selected: areAllVisible,
            containerStyles: 'border-bottom-width: 1px; border-radius: 0;',
          },
          ...hideableColumns.map((column) => ({
            key: column.name,
            text: getColumnTitle(column),
            selected: isVisible(column),
          })),
        ]}
        onSelection={handleSelection}
      />
    </View>
  );
}

const styles = StyleSheet.create({ selector: { marginTop: 6 } });
