import { styled } from '../../foundations/theme/styled';
import { Zone } from '../../foundations/theme/zones';

export const FooterText = styled.View`
  align-self: flex-end;
  width: 100%;
  max-width: 80%;
  ${({ theme }) => theme.zone.media[Zone.XLarge]`
    align-self: center;
    width: 80%;
  `}
`;
