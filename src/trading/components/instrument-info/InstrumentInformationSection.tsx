import { Accordion, Box, type BoxProps, GridBasis, Text, TextSize, useLocale } from '~/design-system';

type Props = {
  title: string;
  sectionData: { title: string; value: string }[];
  /** Test ID of the section, and part of the test IDs of its rows. */
  keyPrefix: string;
};

/** Collapsible list of label-value pairs. */
export function InstrumentInformationSection({ title, sectionData, keyPrefix }: Props) {
  const { locale } = useLocale();
  return (
    <Accordion headerLabel={title} isExpanded showBottomBorder={false}>
      <Box testID={keyPrefix}>
        {sectionData.map((row, index) => {
          const key = `${keyPrefix}-${row.title.toLocaleLowerCase(locale)}-${index}`;
          return (
            <InformationRow key={key} margin={[1, 0]}>
              <Text size={TextSize.size12} testID={`item-title-${key}`}>
                {row.title}
              </Text>
              <Text size={TextSize.size12} testID={`item-value-${key}`}>
                {row.value}
              </Text>
            </InformationRow>
          );
        })}
      </Box>
    </Accordion>
  );
}

/** Row with a label and a value. The value wraps to the next line if there isn't enough space. */
export const InformationRow = ({ style, ...box }: BoxProps) => <Box {...box} style={[rowStyle, style]} />;

const rowStyle = {
  width: '100%',
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  gap: 0.5 * GridBasis,
} as const;
