import { getPfpDomain } from '#fitness-plan';
import { getDayOfPlan, isPfpVersionAtLeast } from '#fitness-plan/base';
import { getPlanStartDateStr } from '#fitness-plan/data';
import type { LoadedCard, PlacementRequest } from '#home/contract';
import { isPinnedFitnessContentCohortixEnabled } from '#home/treatments';

import { hasPlan } from '../hasPlan';
import { generatePFPUpNextInFeedData } from './generatePFPUpNextInFeedData';
import { getIntakeFeedCardFromZPX } from './intakeTexts';

const INTAKE_SLOT = 'FitnessPlanIntake';
const PINNED_SLOT = 'FitnessPlanContent';

/** Also on the day before, for a plan that begins tomorrow. */
function isOnFirstDay(): boolean {
  const startDate = getPlanStartDateStr(getPfpDomain());
  return startDate !== undefined && getDayOfPlan(startDate) <= 1;
}

export async function loadIntakeCard(key: string): Promise<LoadedCard[]> {
  if ((await hasPlan()) && !isOnFirstDay()) return [];
  const [texts] = await getIntakeFeedCardFromZPX(INTAKE_SLOT);
  return texts ? [{ key, data: texts }] : [];
}

/** Home shows the pinned card from the second phase on. */
const isPinned = async () =>
  (await isPfpVersionAtLeast('BETA 1')) && (await isPinnedFitnessContentCohortixEnabled());

export async function loadUpNextCard(key: string): Promise<LoadedCard[]> {
  if (!(await hasPlan()) || (await isPinned())) return [];
  const data = await generatePFPUpNextInFeedData();
  if (!data) throw new Error("The fitness plan's next workouts aren't known.");
  return [{ key, data }];
}

/** The slot of the pinned card, for whoever has a plan. */
export async function zpxWidgetRequestForHomepage(): Promise<PlacementRequest> {
  const isWanted = (await isPfpVersionAtLeast('BETA 1')) && (await hasPlan());
  return {
    pageSlotMappings: isWanted ? { Homepage: [PINNED_SLOT] } : {},
    requestContext: {},
  };
}
