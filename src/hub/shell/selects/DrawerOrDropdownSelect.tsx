import { useTheme } from '~/design-system/hub';
import { type ScreenSize } from '~/page-kit';
import { type DrawerSelectProps, type SelectProps } from './selectProps';
import { SelectWithDrawer } from './SelectWithDrawer';
import { WrappedSelect } from './WrappedSelect';

type Props = SelectProps &
  DrawerSelectProps & {
    /** Maximum layout width at which the options open in a drawer instead of a dropdown. */
    drawerUpTo: ScreenSize;
  };

export function DrawerOrDropdownSelect({ drawerUpTo, ...select }: Props) {
  const isNarrow = useTheme().zone.layout.width <= drawerUpTo;
  return isNarrow ? <SelectWithDrawer {...select} /> : <WrappedSelect {...select} />;
}
