/*
 * Shows a button that opens a context menu with a second level, and dropdowns in several
 * configurations. The context menu passes a close callback to its content, and the content decides
 * by its own state which level to draw. The stateful dropdown wrapper keeps the item list and
 * replaces it with the one reported on selection.
 */
import { useState } from 'react';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Dropdown, type DropdownProps } from '../../controls/dropdown/Dropdown';
import { DropdownPosition } from '../../controls/dropdown/DropdownPosition';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { ButtonContextMenu } from '../../overlays/context-menu/ButtonContextMenu';
import { ContextMenuFooter } from '../../overlays/context-menu/ContextMenuFooter';
import { ContextMenuOption } from '../../overlays/context-menu/ContextMenuOption';
import { SectionHeader } from '../../overlays/context-menu/SectionHeader';
import { SubMenuHeader } from '../../overlays/context-menu/SubMenuHeader';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * Draws one of two levels inside the same popup. The close callback comes from the button that
 * owns the popup, so this component can dismiss it without knowing whether it is open.
 */
function SettingsMenu({ close }: { close: () => void }) {
  const { lang } = useLocale();
  const [isSubMenuOpen, setIsSubMenuOpen] = useState(false);
  // This early return has to stay below both hooks, since React requires the same hooks in the
  // same order on each render. Going back just resets the flag, while the header's close and both
  // currency options dismiss the whole menu.
  if (isSubMenuOpen)
    return (
      <Box style={{ minWidth: 260 }}>
        <SubMenuHeader label={lang('currency')} onBack={() => setIsSubMenuOpen(false)} onClose={close} />
        <ContextMenuOption title="EUR" rightIcon={IconName.Checkmark} hover={{ enabled: true }} onPress={close} />
        <ContextMenuOption title="USD" hover={{ enabled: true }} onPress={close} />
      </Box>
    );
  // In the first level, the currency row switches to the submenu and leaves the popup open; the
  // edit row closes it.
  return (
    <Box style={{ minWidth: 260 }}>
      <SubMenuHeader label={lang('icon_settings')} onClose={close} />
      <SectionHeader label={lang('risk_management')} />
      <ContextMenuOption
        leftIcon={IconName.Settings}
        title={lang('currency')}
        supportingText="EUR"
        hover={{ enabled: true, icon: IconName.ChevronRight }}
        onPress={() => setIsSubMenuOpen(true)}
      />
      <ContextMenuOption leftIcon={IconName.Edit} title={lang('icon_edit')} hover={{ enabled: true }} onPress={close} />
      <ContextMenuFooter>
        <Box margin={[2]}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            Version 1.0
          </Text>
        </Box>
      </ContextMenuFooter>
    </Box>
  );
}

export const buttonContextMenuSamples: ComponentSamples = {
  name: 'Button context menu',
  samples: {
    'With a submenu': ({ lang }) => (
      <ButtonContextMenu
        type={ButtonType.Bordered}
        size={ButtonSize.Medium}
        title={lang('icon_settings')}
        renderContent={(close) => <SettingsMenu close={close} />}
      />
    ),
  },
};

/**
 * Count is taken out of the props because it shapes the list and is not a dropdown prop. Defaults
 * precede the spread and can be overridden; the items and the selection handler follow it, so the
 * local state wins.
 */
function StatefulDropdown({ count = 5, ...props }: Partial<DropdownProps> & { count?: number }) {
  // Builds the starting list once per mounted dropdown. With a count of 3 it holds Column 1,
  // Column 2 and Column 3, the first two selected because their indexes, 0 and 1, are below 2. A
  // later change of count would not rebuild it.
  const [items, setItems] = useState(
    Array.from({ length: count }, (_, index) => ({ text: `Column ${index + 1}`, selected: index < 2 })),
  );
  return (
    <Dropdown
      buttonText="Columns"
      dropdownPosition={DropdownPosition.BottomRight}
      highlightHovered
      showDropdownShadow
      {...props}
      dropdownItems={items}
      onSelection={(_, next) => setItems(next)}
    />
  );
}

export const dropdownSamples: ComponentSamples = {
  name: 'Dropdown',
  samples: {
    'Multiple selection': () => <StatefulDropdown allowMultiselect showSelectedIcon />,
    'Selected item as title': () => <StatefulDropdown count={9} closeOnSelect showSelectedItemLabel />,
    'With a footer': ({ lang }) => <StatefulDropdown count={3} footerText={lang('icon_more')} />,
    'Checkboxes at the end, with dividers': () => (
      <StatefulDropdown count={3} showSelectedIcon showIconAsSuffix showDivider />
    ),
    'Actions with icons': ({ lang }) => (
      <Dropdown
        buttonText={lang('icon_more')}
        dropdownPosition={DropdownPosition.BottomRight}
        closeOnSelect
        dropdownItems={[
          { text: lang('icon_edit'), customIcon: { icon: IconName.Edit, size: 24 } },
          { text: lang('icon_copy'), customIcon: { icon: IconName.Copy, size: 24 } },
        ]}
        onSelection={() => undefined}
      />
    ),
    'Icon only': () => (
      <StatefulDropdown
        aria-label="Columns"
        isIconButtonDropDown
        buttonIcon={{ icon: IconName.Settings, size: 24 }}
        allowMultiselect
        showSelectedIcon
      />
    ),
  },
};
