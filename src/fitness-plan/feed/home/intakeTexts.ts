import { PfpLog } from '#fitness-plan/base';
import type { PlacementRequest } from '#home/contract';
import { describeError, filterMap } from '#platform/utilities';
import { getWidgetsOfPage, type SlotWidgetResult } from '#presentation/client';
import { PersonalizedFitnessPlans } from '#presentation/schema';

const { PfpIngressCardV2 } = PersonalizedFitnessPlans;
type PfpIngressCardV2 = PersonalizedFitnessPlans.PfpIngressCardV2;

/** The service's texts before, during and after the intake. */
const TEXTS = [
  'headerTitle',
  'bodyText',
  'bodySecondaryText',
  'footerText',
  'intakeInProgressBodyText',
  'intakeInProgressBodySecondaryText',
  'intakeInProgressFooterText',
  'intakeCompletedBodyText',
  'intakeCompletedBodySecondaryText',
  'intakeCompletedFooterText',
] as const;

export type IntakeFeedCardProps = Partial<Record<(typeof TEXTS)[number], string>>;

const transformZpxToIntakeFeedCardProps = (record: PfpIngressCardV2): IntakeFeedCardProps =>
  Object.fromEntries(
    filterMap(TEXTS, (name) => {
      const text = record[name];
      return typeof text === 'string' ? ([name, text] as const) : null;
    }),
  );

/** Keeps the records of the intake's cards alone. */
function filterPfpIngressCardWidgets({
  widgets,
}: Pick<SlotWidgetResult, 'widgets'>): IntakeFeedCardProps[] {
  PfpLog.debug('filterPfpIngressCardWidgets');
  return filterMap(widgets, ({ data }) =>
    data instanceof PfpIngressCardV2 ? transformZpxToIntakeFeedCardProps(data) : null,
  );
}

/**
 * Asks the presentation service for widgets. Rejects if that fails: nobody knows then what is in
 * the slots.
 */
async function getWidgetsFromZPC(
  slots: readonly string[],
  pageId: string,
  customMetadata: PlacementRequest['requestContext']['customMetadata'],
): Promise<readonly SlotWidgetResult[]> {
  const names = JSON.stringify(slots);
  PfpLog.debug(
    `getIntakeFeedCard. slots = ${names}, pageId = ${pageId}, customMetadata = ${JSON.stringify(customMetadata)}`,
  );
  try {
    const placements = await getWidgetsOfPage(pageId, slots, customMetadata);
    PfpLog.debug(`getIntakeFeedCard. placements = ${JSON.stringify(placements)}`);
    return placements;
  } catch (error) {
    PfpLog.error(
      `Failed to getWidgetPlacementsForSlots for slots: [${names}] with error ${describeError(error)}`,
    );
    throw error;
  }
}

/** The cards that the service has for that slot of home. */
export async function getIntakeFeedCardFromZPX(slotName: string): Promise<IntakeFeedCardProps[]> {
  PfpLog.debug(`getIntakeFeedCardFromZPX. slotName = ${slotName}`);
  const [slot] = await getWidgetsFromZPC([slotName], 'Homepage', {});
  return slot ? filterPfpIngressCardWidgets(slot) : [];
}
