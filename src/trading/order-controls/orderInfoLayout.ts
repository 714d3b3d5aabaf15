import { GridBasis, styled } from '~/design-system';

export const OrderInfoMainWrapper = styled.View`
  width: 100%;
  padding: ${GridBasis}px;
  background-color: ${({ theme }) => theme.colors.backgroundPrimary};
`;

export const OrderQuantityContainer = styled.View`
  width: 100%;
  padding-top: ${2 * GridBasis}px;
  z-index: 20;
`;

/** Rendered on top of the quantity, which would otherwise cover the messages for the price field. */
export const OrderExpiryContainer = styled.View`
  z-index: 110;
`;
