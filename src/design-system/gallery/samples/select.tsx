import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { FundingSelect, HubSelect } from '../../controls/option-list-select/variants';
import { SelectPlacement } from '../../controls/option-list-select/enumerations';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { type LocaleRecord } from '../../foundations/locale/localeRecord';
import { SelectSize, SelectVariant } from '../../overlays/select/enumerations';
import { type SelectProps } from '../../overlays/select/SelectContext';
import { useSelect } from '../../overlays/select/useSelect';
import { type Samples } from '../Samples';

const options = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ value: String(index), label: `Option ${index + 1}` }));

const sections = (lang: LocaleRecord['lang']) => [
  { label: lang('currency'), value: ['EUR', 'GBP', 'JPY'].map((label) => ({ value: label, label })) },
  {
    label: lang('crypto'),
    value: [
      { value: 'BTC', label: 'BTC' },
      { value: 'ETH', label: 'ETH', disabled: true },
    ],
  },
];

function SelectButton({ title, ...props }: Partial<SelectProps> & { title: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const [value, setValue] = useState<string[]>([]);
  const viewRef = useRef<View>(null);
  useSelect({
    size: SelectSize.Medium,
    variant: SelectVariant.Primary,
    options: options(20),
    drawerTitle: title,
    ...props,
    isOpen,
    viewRef,
    value,
    onChange: setValue,
    onClose: () => setIsOpen(false),
  });
  return (
    <View ref={viewRef} collapsable={false}>
      <Button
        type={ButtonType.Bordered}
        size={ButtonSize.Medium}
        title={title}
        icon={IconName.ChevronDown}
        aria-expanded={isOpen}
        aria-haspopup="listbox"
        onPress={() => setIsOpen(true)}
      />
    </View>
  );
}

export const selectSamples: Samples = {
  name: 'Select',
  samples: {
    'One choice': () => <SelectButton title="20 options" />,
    'Several choices': () => <SelectButton title="Several" multiselect />,
    'Sections and a disabled option': ({ lang }) => <SelectButton title="Sections" options={sections(lang)} />,
    'A long list': () => <SelectButton title="500 options" options={options(500)} />,
    'Bordered in the older build': () => <SelectButton title="Bordered" variant={SelectVariant.PrimaryBordered} />,
  },
};

const few = options(8).map((option, index) => ({ ...option, disabled: index === 2 }));

function OptionList({
  of: List,
  title,
  multiSelect,
  placement,
}: {
  of: typeof HubSelect | typeof FundingSelect;
  title: string;
  multiSelect?: boolean;
  placement?: SelectPlacement;
}) {
  const [open, setOpen] = useState(false);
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
        options={few}
        selectedValues={selected}
        multiSelect={multiSelect}
        placement={placement}
        onSelection={(values: string[]) => {
          setSelected(values);
          if (!multiSelect) setOpen(false);
        }}
        onOutsidePress={() => setOpen(false)}
      />
    </Box>
  );
}

export const optionListSelectSamples: Samples = {
  name: 'Option-list select',
  onlyCurrent: true,
  samples: {
    'Of the hub': () => <OptionList of={HubSelect} title="Hub, one" />,
    'Of the funding screens': () => <OptionList of={FundingSelect} title="Funding, several" multiSelect />,
    'Above its anchor': () => (
      <Box margin={[27, 0, 0]}>
        <OptionList of={HubSelect} title="Above" placement={SelectPlacement.Top} />
      </Box>
    ),
  },
};
