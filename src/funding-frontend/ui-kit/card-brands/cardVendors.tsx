import { type ReactNode } from 'react';
import Svg, { Rect, Text } from 'react-native-svg';

export type CardVendor = {
  /** Names that back ends and card scanners use for the brand, in lower case. */
  aliases: readonly string[];
  name: string;
  /** Logos for the dark and light themes. */
  dark: ReactNode;
  light: ReactNode;
};

/** Width of the brand logos, in pixels. */
export const CARD_LOGO_WIDTH = 38;

/** Renders a small card with the brand's short name. */
const renderVendorLogo = (label: string, fill: string, textColor = '#ffffff') => (
  <Svg width={CARD_LOGO_WIDTH} height={24} viewBox="0 0 38 24">
    <Rect x={0.5} y={0.5} width={37} height={23} rx={4} fill={fill} stroke={textColor} strokeOpacity={0.3} />
    <Text x={19} y={15.5} fontSize={9} fontWeight="700" fontFamily="System" textAnchor="middle" fill={textColor}>
      {label}
    </Text>
  </Svg>
);
const forBothThemes = (logo: ReactNode) => ({ dark: logo, light: logo });

const vendors: readonly CardVendor[] = [
  {
    aliases: ['amex', 'american_express'],
    name: 'American Express',
    dark: renderVendorLogo('AMEX', '#dfeaff', '#15428f'),
    light: renderVendorLogo('AMEX', '#15428f'),
  },
  { aliases: ['diners', 'diners_club'], name: 'Diners', ...forBothThemes(renderVendorLogo('DIN', '#0b6a8f')) },
  {
    aliases: ['maestro'],
    name: 'Maestro',
    dark: renderVendorLogo('MAE', '#e4ecf7', '#23395b'),
    light: renderVendorLogo('MAE', '#23395b'),
  },
  { aliases: ['mastercard', 'master'], name: 'Mastercard', ...forBothThemes(renderVendorLogo('MC', '#b03a1c')) },
  {
    aliases: ['visa'],
    name: 'Visa',
    dark: renderVendorLogo('VISA', '#e4e8ff', '#232f86'),
    light: renderVendorLogo('VISA', '#232f86'),
  },
  { aliases: ['jcb'], name: 'JCB', ...forBothThemes(renderVendorLogo('JCB', '#1d6b3a')) },
  { aliases: ['discover'], name: 'Discover', ...forBothThemes(renderVendorLogo('DISC', '#a34d00')) },
];

/** Finds a card brand by any of its names, ignoring case. Returns null if the brand is unknown. */
export const getVendor = (brand?: string | null) =>
  vendors.find(({ aliases }) => aliases.includes(brand?.toLowerCase() ?? '')) ?? null;
