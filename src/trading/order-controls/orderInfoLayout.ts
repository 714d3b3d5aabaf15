import { GridBasis, styled } from '~/design-system';

/** The column of an order's form. */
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

/** Lies above the quantity, over which the price's messages open. */
export const OrderExpiryContainer = styled.View`
  z-index: 110;
`;
