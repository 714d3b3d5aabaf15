/*
 * Shows an icon button that opens a dropdown with a single entry, and calls
 * `onOpenTransactionHistory` when that entry is selected. The theme's colours are written into the
 * items and style strings during rendering, so they follow a change of theme.
 */
import { Dropdown, DropdownPosition, IconName, useLocale, useTheme } from '~/design-system/older';

/** Menu with an item that opens the account's full history in the host. */
export function TransactionsMoreMenu({ onOpenTransactionHistory }: { onOpenTransactionHistory: () => void }) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // The dropdown takes its styles as CSS text instead of style objects, so lengths need a unit and
  // colours are inserted with template literals.
  const moreDropdownItems = [
    {
      key: 'history',
      text: lang('view_full_transaction_history'),
      customIcon: {
        icon: IconName.AccountStatement,
        size: 26,
        color: colors.fontPrimary,
        iconStyle: 'margin-right: 8px;',
      },
      textStyles: `font-size: 14px; color: ${colors.fontPrimary};`,
      containerStyles: `background-color: ${colors.colorPrimary};`,
    },
  ];
  // `onSelection` doesn't look at which item was chosen, because there is only one. With a second
  // item, the handler would have to tell them apart.
  return (
    <Dropdown
      aria-label={lang('icon_more')}
      dropdownItems={moreDropdownItems}
      onSelection={() => onOpenTransactionHistory()}
      isIconButtonDropDown
      buttonIcon={{
        icon: IconName.More,
        size: 24,
        color: colors.fontPrimary,
        // Without a `type`, the icon isn't animated and stays rotated by 90 degrees.
        animation: { transform: 'rotate', outputRange: ['0deg', '90deg'], initialValue: 0 },
      }}
      buttonStyle={`padding: 1px; border: 1px solid ${colors.backgroundTertiary}; border-radius: 4px; background-color: ${colors.backgroundSecondary};`}
      closeOnSelect
      highlightHovered
      showDropdownShadow
      dropdownPosition={DropdownPosition.BottomLeft}
      dropdownBorderStyle="none"
      dropdownStyle={`min-width: 230px; border-radius: 4px; margin-top: 5px; background-color: ${colors.colorPrimary};`}
    />
  );
}
