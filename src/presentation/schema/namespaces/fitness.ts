// The sections of the fitness hub. The service decides their order, and they read their data from
// the store.

import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { traits } from './coreFields';

/**
 * Declares the hub's sections as widgets that differ only in their names, as each passes the same
 * `traits` table to `record`. A section that needs data of its own has to get its own table, such
 * as `{ title: text, ...traits }`, since a field added to `traits` would reach widgets of other
 * namespaces.
 */
const { widget } = familiesOf('Fitness');

export const FitnessPersonalizedCard = widget('FitnessPersonalizedCard');
export class FitnessPersonalizedCardV1 extends record(FitnessPersonalizedCard, 1, traits) {}

export const WeeklyContentSection = widget('WeeklyContentSection');
export class WeeklyContentSectionV1 extends record(WeeklyContentSection, 1, traits) {}

export const HeroMetricCards = widget('HeroMetricCards');
export class HeroMetricCardsV1 extends record(HeroMetricCards, 1, traits) {}

export const ActivityGraphSection = widget('ActivityGraphSection');
export class ActivityGraphSectionV1 extends record(ActivityGraphSection, 1, traits) {}

export const NutritionComponent = widget('NutritionComponent');
export class NutritionComponentV1 extends record(NutritionComponent, 1, traits) {}

/**
 * `PFP` is in capitals here, but `Pfp` in Activity's names. The name is part of the identifier, so
 * keep the spelling.
 */
export const PFPEditPlan = widget('PFPEditPlan');
export class PFPEditPlanV1 extends record(PFPEditPlan, 1, traits) {}
