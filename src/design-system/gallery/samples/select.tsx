/*
 * Demonstrates two kinds of select in the gallery: one opened through the useSelect hook and one
 * rendered as an option list below its button. A stateful button component for each kind holds the
 * open flag and the selected values, and the samples vary the remaining props. Generated options
 * fill most lists, and a shared search hook can replace them with a filtered set and add an input
 * on top.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType, IconPosition } from '../../controls/button/enumerations';
import { InputType } from '../../controls/input/enumerations';
import { Input } from '../../controls/input/Input';
import { type ListOption, type OptionListSelectProps } from '../../controls/option-list-select/OptionListSelect';
import { FundingSelect, HubSelect } from '../../controls/option-list-select/selectVariants';
import { SelectAlignment, SelectPlacement, SelectWidthType } from '../../controls/option-list-select/enumerations';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { type LocaleRecord } from '../../foundations/locale/localeRecord';
import { useLocale } from '../../foundations/locale/useLocale';
import { SelectSize, SelectVariant } from '../../overlays/select/enumerations';
import { type SelectProps } from '../../overlays/select/SelectContext';
import { useSelect } from '../../overlays/select/useSelect';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * Values count from 0 and labels from 1, so the option with value '1' reads "Option 2". Values are
 * strings because the selection is kept as an array of strings.
 */
const createOptions = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ value: String(index), label: `Option ${index + 1}` }));

/**
 * Sections nest their options under value, beside a translated heading. ETH is disabled to show
 * that state inside a section.
 */
const createSections = (lang: LocaleRecord['lang']) => [
  { label: lang('currency'), value: ['EUR', 'GBP', 'JPY'].map((label) => ({ value: label, label })) },
  {
    label: lang('crypto'),
    value: [
      { value: 'BTC', label: 'BTC' },
      { value: 'ETH', label: 'ETH', disabled: true },
    ],
  },
];

/**
 * Props before the spread are defaults that a sample may replace. Those after it tie the list to
 * this component's state, so a sample cannot override them by accident.
 */
function SelectButton({ title, ...props }: Partial<SelectProps> & { title: string }) {
  const [isOpen, setIsOpen] = useState(false);
  // The selection is an array even when a single option can be chosen, so single and multiple
  // selection share the same state.
  const [value, setValue] = useState<string[]>([]);
  const viewRef = useRef<View>(null);
  useSelect({
    size: SelectSize.Medium,
    variant: SelectVariant.Primary,
    options: createOptions(20),
    drawerTitle: title,
    ...props,
    isOpen,
    viewRef,
    value,
    onChange: setValue,
    onClose: () => setIsOpen(false),
  });
  // With collapsable set to false, React Native keeps this otherwise plain view in the native
  // tree. Android could flatten it away, leaving the ref without a native view to refer to.
  return (
    <View ref={viewRef} collapsable={false} style={{ width: 200 }}>
      <Button
        type={ButtonType.Bordered}
        size={ButtonSize.Medium}
        title={title}
        icon={IconName.ChevronDown}
        iconPosition={IconPosition.Right}
        aria-expanded={isOpen}
        aria-haspopup="listbox"
        onPress={() => setIsOpen(true)}
      />
    </View>
  );
}

/** Returns options and a search field that filters them. */
function useOptionSearch() {
  // The search text lives in the component that calls this hook, not in the list, and nothing here
  // clears it when the list closes.
  const { lang } = useLocale();
  const [text, setText] = useState('');
  // The filter ignores case and matches anywhere in the label. Typing "12" leaves just "Option
  // 12", whose value is '11', while an empty text keeps all 50 options because any string includes
  // it.
  return {
    options: createOptions(50).filter(({ label }) => label.toLowerCase().includes(text.toLowerCase())),
    slotTop: (
      <Input
        type={InputType.Text}
        aria-label={lang('icon_search')}
        placeholder={lang('icon_search')}
        value={text}
        onChange={setText}
      />
    ),
  };
}

/**
 * The hook runs inside this component, so typing renders it again and hands the newly filtered
 * options to the button.
 */
const SelectWithSearch = () => <SelectButton title="With a search" {...useOptionSearch()} />;

/**
 * These keys serve both as option values and as message keys, and the const assertion keeps them
 * as literal types for the lang call.
 */
const longMessageKeys = ['support_code_info', 'market_closed_message', 'disable2fa_message'] as const;

export const selectSamples: ComponentSamples = {
  name: 'Select',
  samples: {
    'Single selection': () => <SelectButton title="20 options" />,
    'Multiple selection': () => <SelectButton title="Several" multiselect />,
    'Sections and a disabled option': ({ lang }) => <SelectButton title="Sections" options={createSections(lang)} />,
    'Long list': () => <SelectButton title="500 options" options={createOptions(500)} />,
    'With a search field': SelectWithSearch,
    'Rows that grow with their content, in a wider list': ({ lang }) => (
      <SelectButton
        title="Long rows"
        autoHeight
        dropdownWidth={320}
        options={longMessageKeys.map((value) => ({ value, label: lang(value) }))}
      />
    ),
    'With a border in the older design': () => (
      <SelectButton title="Bordered" variant={SelectVariant.PrimaryBordered} />
    ),
  },
};

/**
 * Index 2 is disabled, which is the option labelled "Option 3".
 */
const fewOptions = createOptions(8).map((option, index) => ({ ...option, disabled: index === 2 }));

interface OptionListButtonProps extends Partial<OptionListSelectProps<string, ListOption>> {
  component: typeof HubSelect;
  title: string;
}

/**
 * Renders whichever list component it is given, as long as that fits the type of HubSelect.
 * Options and selected values can be replaced through the props, but the two handlers after the
 * spread cannot, since they keep the state here up to date.
 */
function OptionListButton({ component: List, title, ...props }: OptionListButtonProps) {
  const [open, setOpen] = useState(false);
  // Starts with "Option 2" selected, so an opened list shows a selected row at once.
  const [selected, setSelected] = useState<string[]>(['1']);
  return (
    <Box style={{ width: 200 }}>
      <Button
        type={ButtonType.Bordered}
        size={ButtonSize.Medium}
        title={title}
        aria-expanded={open}
        aria-haspopup="listbox"
        onPress={() => setOpen(!open)}
      />
      <List
        aria-label={title}
        open={open}
        options={fewOptions}
        selectedValues={selected}
        {...props}
        onSelection={(values: string[]) => {
          setSelected(values);
          // A single choice closes the list, while multiple selection leaves it open for further
          // choices until it is closed by the button or a press outside.
          if (!props.multiSelect) setOpen(false);
        }}
        onOutsidePress={() => setOpen(false)}
      />
    </Box>
  );
}

const OptionListWithSearch = () => (
  <OptionListButton component={FundingSelect} title="Funding, search" {...useOptionSearch()} />
);

export const optionListSelectSamples: ComponentSamples = {
  name: 'Option-list select',
  isOnlyInCurrentDesign: true,
  samples: {
    Hub: () => <OptionListButton component={HubSelect} title="Hub, one" />,
    'Funding screens': () => <OptionListButton component={FundingSelect} title="Funding, several" multiSelect />,
    'With a search field': OptionListWithSearch,
    'As wide as its content': () => (
      <OptionListButton
        component={HubSelect}
        title="Own width"
        widthType={SelectWidthType.Auto}
        alignment={SelectAlignment.Right}
      />
    ),
    'Above its anchor': () => (
      <Box margin={[12, 0, 0]}>
        <OptionListButton component={HubSelect} title="Above" maxSelectItems={3} placement={SelectPlacement.Top} />
      </Box>
    ),
  },
};
