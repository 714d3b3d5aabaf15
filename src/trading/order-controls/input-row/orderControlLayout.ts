import { GridBasis, styled } from '~/design-system';

// Layout for the input rows and the values below them.

export const MetricsSection = styled.View`
  width: 100%;
`;

export const MetricRow = styled.View`
  width: 100%;
  flex-direction: row;
  flex-wrap: wrap;
  align-items: center;
  column-gap: ${GridBasis}px;
  margin-bottom: 4px;
`;

export const MetricRowLast = styled(MetricRow)`
  margin-bottom: 0;
`;

export const MetricValueGroup = styled.View`
  flex-direction: row;
  align-items: baseline;
  margin-left: auto;
`;

export const InputSubLabel = styled.View`
  width: 100%;
  align-items: center;
`;

export const MainWrapper = styled.View`
  width: 100%;
  flex-direction: row;
  justify-content: space-between;
  z-index: 100;
`;

export const HeaderTitle = styled.View`
  flex-direction: row;
  align-items: center;
  min-height: ${3 * GridBasis}px;
  margin-bottom: ${0.5 * GridBasis}px;
`;

export const UnitsAvailableWrapper = styled.View`
  align-items: flex-start;
  max-width: ${2.5 * GridBasis * GridBasis}px;
`;

export const InfoLabel = styled.View`
  min-height: ${2 * GridBasis}px;
  align-items: flex-end;
  justify-content: center;
  border-bottom-left-radius: 4px;
  border-bottom-right-radius: 4px;
  background-color: ${({ theme }) => theme.colors.interactiveSecondary};
  z-index: 1;
`;

export const ValueWrapper = styled.View`
  padding: 0 ${0.5 * GridBasis}px;
`;
