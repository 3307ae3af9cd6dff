import type { ProgramComponents } from './records';

type Comparator = (one: ProgramComponents, other: ProgramComponents) => number;

/** Whether the program's days are marked by the band or by a film. */
export const isAutomatic = ({ collectionType }: Pick<ProgramComponents, 'collectionType'>) =>
  collectionType === 'AUTO' || collectionType === 'MEDIA';

export const idAlphabeticSortFnForProgramComponents: Comparator = (one, other) =>
  one.contentId.toLowerCase().localeCompare(other.contentId.toLowerCase());

/** Sorts programs first whose days nobody has to answer. */
const autoAdherenceFirstSortFnForProgramComponents: Comparator = (one, other) =>
  Number(isAutomatic(other)) - Number(isAutomatic(one));

export const autoAdherenceLastSortFnForProgramComponents: Comparator = (one, other) =>
  autoAdherenceFirstSortFnForProgramComponents(other, one);

const revisionKey = ({ contentId, revisionId }: ProgramComponents) => contentId + revisionId;

/** Uses several orders, one after the other. Unknown programs come first. */
export function getSafeCatalogComparisonWrapperForProgramComponents(
  comparators: readonly Comparator[],
) {
  return (one: ProgramComponents | undefined, other: ProgramComponents | undefined): number => {
    if (!one || !other) return Number(Boolean(one)) - Number(Boolean(other));

    for (const compare of comparators) {
      const order = compare(one, other);
      if (order !== 0) return order;
    }
    return revisionKey(one).localeCompare(revisionKey(other));
  };
}
