import { divisions, getLabel as findLabel } from '~/page-kit';
import { useDivisionConfigContext } from './DivisionConfigProvider';

/**
 * Returns a function that selects the division's variant of a message, such as `info_kel`, or falls back to the general
 * message.
 */
export function useLabelMapping() {
  const name = useDivisionConfigContext()?.name;
  const division = divisions.find((candidate) => candidate.name === name)?.division_id;
  return {
    getLabel: <Label, Key extends string>(messages: Readonly<Record<Key, Label>>, key: Key) =>
      // The result can't be undefined, because there is always a general message.
      findLabel<Label>(messages, key, division)!,
  };
}
