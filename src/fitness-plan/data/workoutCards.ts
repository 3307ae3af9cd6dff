import type { ComponentType } from 'react';

import type { PfpContent } from '#fitness-plan';
import { PfpLog } from '#fitness-plan/base';
import {
  FitnessCardioIcon,
  FitnessGenericIcon,
  FitnessHIITIcon,
  FitnessMobilityIcon,
  FitnessRunningIcon,
  FitnessWeightsIcon,
  FitnessYogaIcon,
} from '#fitness-plan/pictures';
import { ContentTypeEnum } from '#fitness-plan/service';
import { getCarouselDataFromRelatedLabsConfig, loadCustomContent } from '#programs';
import { getLabDomain, getRelatedLabsEntry } from '#programs/base';

type Catalog = Parameters<typeof getCarouselDataFromRelatedLabsConfig>[0];
type Cards = NonNullable<ReturnType<typeof getCarouselDataFromRelatedLabsConfig>>;
/** The data from which a workout's card is drawn. */
export type WorkoutCardData = Cards[number];
type Subtitles = Pick<WorkoutCardData, 'subTitle'>;

const getCustomFiltersForLabs = (contents: readonly PfpContent[]) =>
  contents.map(({ contentId, contentType }) => ({
    type: contentType === ContentTypeEnum.AIWORKOUT ? 'AIWorkoutId' : 'WorkoutId',
    value: contentId,
  }));

/** Loads these workouts into the programs' catalog. Rejects when that fails. */
export async function loadContentInLabs(contents: readonly PfpContent[]): Promise<void> {
  if (contents.length === 0) return;
  const filters = getCustomFiltersForLabs(contents);
  await loadCustomContent(filters);
  const { error } = getRelatedLabsEntry(getLabDomain(), filters) ?? {};
  if (error) throw error;
  PfpLog.verbose(`Done with loadCustomContent for ${JSON.stringify(filters)}`);
}

/**
 * The cards of the workouts that the catalog (`labDomain`) has. Match them by `contentId`, never by
 * their place. Undefined while nobody has loaded them.
 */
export const getCardsDataFromLabs = (
  catalog: Catalog,
  contents: readonly PfpContent[],
): Cards | undefined =>
  contents.length === 0
    ? []
    : getCarouselDataFromRelatedLabsConfig(catalog, getCustomFiltersForLabs(contents));

const SAYS_LITTLE = new Set(['Interactive', 'Basics', 'Barre', 'Outdoor']);

export const getMostDescriptiveSubtitle = ({ subTitle }: Subtitles): string | undefined =>
  subTitle.find((text) => !SAYS_LITTLE.has(text)) ?? subTitle[0];

const ICONS = [
  ['Yoga', FitnessYogaIcon],
  ['Cardio', FitnessCardioIcon],
  ['HIIT', FitnessHIITIcon],
  ['Strength', FitnessWeightsIcon],
  ['Mobility', FitnessMobilityIcon],
  ['Running', FitnessRunningIcon],
] as const;

export function getIconForWorkoutInWeeklyPreview(
  card: Subtitles & Pick<WorkoutCardData, 'title'>,
): ComponentType<{ width?: number; height?: number }> {
  const kind = ICONS.find(
    ([word]) => card.subTitle.includes(word) || (word === 'HIIT' && card.title.includes(word)),
  );
  if (kind) return kind[1];

  PfpLog.debug(`Using generic icon for workout with cardData: ${JSON.stringify(card)}`);
  PfpLog.debug(
    '(if you see this log, try improving this getIconForWorkoutInWeeklyPreview function)',
  );
  return FitnessGenericIcon;
}
