import { type ComponentSamples } from './ComponentSamples';

/** Lets the search for "Progress bar" match `ProgressBar`. */
const normaliseName = (name: string) => name.toLowerCase().replace(/[\s-]/g, '');

/** Returns the components whose name matches the search, and individual images whose own name matches. */
export function findSamples(all: readonly ComponentSamples[], search: string, isOlder: boolean): ComponentSamples[] {
  const matchesSearch = (name: string) => normaliseName(name).includes(normaliseName(search));
  const isAvailable = ({ isOnlyInCurrentDesign }: { isOnlyInCurrentDesign?: boolean }) =>
    !(isOlder && isOnlyInCurrentDesign);
  return all.filter(isAvailable).flatMap((section): ComponentSamples[] => {
    const matchesName = matchesSearch(section.name);
    const tiles = section.tiles?.filter((tile) => isAvailable(tile) && (matchesName || matchesSearch(tile.name)));
    if (!matchesName) return tiles?.length ? [{ name: section.name, tiles }] : [];
    const samples = Object.entries(section.samples ?? {}).filter(
      ([, sample]) => typeof sample === 'function' || isAvailable(sample),
    );
    return [{ ...section, samples: Object.fromEntries(samples), tiles }];
  });
}
