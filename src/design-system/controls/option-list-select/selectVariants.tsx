import { Theme } from '../../foundations/theme/Theme';
import { useTheme } from '../../foundations/theme/useTheme';
import { OptionListSelect, type ListOption, type OptionListSelectProps } from './OptionListSelect';

/** Option list in the style of the hub screens. */
export function HubSelect<Value extends string | number, Option extends ListOption<Value>>(
  props: Omit<OptionListSelectProps<Value, Option>, 'useFirstOptionHeight'>,
) {
  const shadowOpacity = useTheme().type === Theme.Light ? 0.04 : 0.48;
  return <OptionListSelect {...props} listStyle={{ fill: 'backgroundTertiary', shadowRadius: 8, shadowOpacity }} />;
}

/** Option list in the style of the funding screens. */
export function FundingSelect<Value extends string | number, Option extends ListOption<Value>>(
  props: OptionListSelectProps<Value, Option>,
) {
  return <OptionListSelect {...props} listStyle={{ fill: 'backgroundPrimary', shadowRadius: 5, shadowOpacity: 0.5 }} />;
}
