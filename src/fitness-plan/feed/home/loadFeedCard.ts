import { getPfpDomain } from '#fitness-plan';
import { getDayOfPlan, isPfpVersionAtLeast } from '#fitness-plan/base';
import { getPlanStartDateStr } from '#fitness-plan/data';
import type { LoadedCard } from '#home/contract';
import { isPinnedFitnessContentCohortixEnabled } from '#home/treatments';

import { hasPlan } from '../hasPlan';
import { generatePFPUpNextInFeedData } from './generatePFPUpNextInFeedData';
import { getIntakeFeedCardFromZPX } from './intakeTexts';

const INTAKE_SLOT = 'FitnessPlanIntake';

/** Home shows the pinned card from the second phase on. */
const isPinned = async () =>
  (await isPfpVersionAtLeast('BETA 1')) && (await isPinnedFitnessContentCohortixEnabled());

/**
 * Whether to say that the plan is ready: on its first day, and on the day before if it begins
 * tomorrow. After that, the pinned card shows the workouts.
 */
async function isPlanReady(): Promise<boolean> {
  const startDate = getPlanStartDateStr(getPfpDomain());
  if (startDate === undefined) return false;
  return getDayOfPlan(startDate) <= ((await isPinned()) ? 0 : 1);
}

export async function loadIntakeCard(key: string): Promise<LoadedCard[]> {
  if ((await hasPlan()) && !(await isPlanReady())) return [];
  const [texts] = await getIntakeFeedCardFromZPX(INTAKE_SLOT);
  return texts ? [{ key, data: texts }] : [];
}

export async function loadUpNextCard(key: string): Promise<LoadedCard[]> {
  if (!(await hasPlan()) || (await isPinned())) return [];
  const data = await generatePFPUpNextInFeedData();
  if (!data) throw new Error("The fitness plan's next workouts aren't known.");
  return [{ key, data }];
}
