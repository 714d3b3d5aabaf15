/*
 * Builds the gallery tiles for icons, logos and illustrations. They come from the enumerations, so
 * a new member gets a tile without a change here, except that two illustrations with components of
 * their own are listed by hand.
 */
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { OlderIconName } from '../../foundations/icons/olderIcons';
import { CalendarNoEventsIcon } from '../../foundations/illustrations/CalendarNoEventsIcon';
import { Illustration } from '../../foundations/illustrations/Illustration';
import { IllustrationName } from '../../foundations/illustrations/IllustrationName';
import { NewsRetryIcon } from '../../foundations/illustrations/NewsRetryIcon';
import { Logo } from '../../foundations/logo/Logo';
import { LogoSize } from '../../foundations/logo/LogoSize';
import { LogoVariant } from '../../foundations/logo/LogoVariant';
import { type ComponentSamples } from '../ComponentSamples';

const sizes = [16, 20, 24];

/**
 * The member name labels the tile and decides whether the older design has the icon, while the
 * enumeration value selects the image to draw. An icon whose member is missing from
 * `OlderIconName` is hidden in the older design.
 */
export const iconSamples: ComponentSamples = {
  name: 'Icon',
  tiles: Object.entries(IconName).map(([member, name]) => ({
    name: member,
    isOnlyInCurrentDesign: !(member in OlderIconName),
    render: () => sizes.map((size) => <Icon key={size} name={name} size={size} />),
  })),
};

/**
 * Makes one tile for each pair of variant and size. Joining both values keeps the names distinct,
 * which `Section` needs for its keys.
 */
export const logoSamples: ComponentSamples = {
  name: 'Logo',
  tiles: Object.values(LogoVariant).flatMap((variant) =>
    Object.values(LogoSize).map((size) => ({
      name: `${variant} ${size}`,
      render: () => <Logo variant={variant} size={size} />,
    })),
  ),
};

/** Width divided by height, for images that aren't square. */
const aspectRatios: Partial<Record<IllustrationName, number>> = {
  [IllustrationName.Coin]: 150 / 205,
  [IllustrationName.CryptoTrade]: 538 / 418,
};

export const illustrationSamples: ComponentSamples = {
  name: 'Illustration',
  tiles: [
    ...Object.entries(IllustrationName).map(([name, value]) => ({
      name,
      // The height stays at 120 and the width follows the ratio: about 88 for `Coin`, about 154
      // for `CryptoTrade`, and 120 for images without an entry.
      render: () => <Illustration name={value} width={120 * (aspectRatios[value] ?? 1)} height={120} />,
    })),
    { name: 'CalendarNoEventsIcon', isOnlyInCurrentDesign: true, render: () => <CalendarNoEventsIcon size={88} /> },
    { name: 'NewsRetryIcon', isOnlyInCurrentDesign: true, render: () => <NewsRetryIcon size={88} /> },
  ],
};
