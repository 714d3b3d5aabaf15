import { memo } from 'react';
import { useLocale } from '../locale/useLocale';
import { Box, type Spacing } from '../box/Box';
import { Text } from '../text/Text';
import { TextSize, TextVariant } from '../text/enumerations';
import { GridBasis } from '../theme/grid';
import { styled } from '../theme/styled';

export enum DividerType {
  Primary = 'primary',
  Secondary = 'secondary',
}

export interface DividerProps {
  margin?: Spacing;
  /** Displays "or" in the middle of the line. */
  withText?: boolean;
  type?: DividerType;
  testID?: string;
}

/** Line between rows or sections. Memoised manually, because long lists contain one per row. */
export const Divider = memo(function Divider({ margin, withText, type = DividerType.Primary, testID }: DividerProps) {
  return (
    <DividerWrapper>
      <Box margin={margin} testID={testID}>
        {withText ? (
          <DividerLineWithText>
            <DividerLine $type={type} />
            <DividerLabel />
            <DividerLine $type={type} />
          </DividerLineWithText>
        ) : (
          <DividerLine $type={type} />
        )}
      </Box>
    </DividerWrapper>
  );
});

function DividerLabel() {
  const { lang } = useLocale();
  return (
    <Text size={TextSize.size12} lineHeight={1.33} variant={TextVariant.Secondary}>
      {lang('or').toUpperCase()}
    </Text>
  );
}

const DividerWrapper = styled.View`
  width: 100%;
`;

const DividerLine = styled.View<{ $type: DividerType }>`
  height: 1px;
  flex-grow: 1;
  background-color: ${({ theme, $type }) =>
    $type === DividerType.Secondary ? theme.colors.interactiveTertiary : theme.colors.interactiveSecondary};
`;

const DividerLineWithText = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${GridBasis}px;
`;
