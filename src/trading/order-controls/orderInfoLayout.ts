import { GridBasis, styled } from '~/design-system';

/** Container of an order form. */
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

/** Has a higher z-index than the quantity, so that messages of the price field are displayed on top of the quantity. */
export const OrderExpiryContainer = styled.View`
  z-index: 110;
`;
