import { createElement } from 'react';

import { loadWhenShown } from '#core/manifest';
import { PfpLog } from '#fitness-plan/base';
import { getAnalyticsMetadataFromPayload, type WidgetTransformer } from '#presentation/client';
import { PersonalizedFitnessPlans, type ZPXVersionedObject } from '#presentation/schema';

const { PfpUpNextPinToTopCardV2 } = PersonalizedFitnessPlans;

const PFPUpNextInFeed = loadWhenShown(() => import('./feed/home/PFPUpNextInFeed'));

/** Home logs the card's impressions, as it does for all that the service places there. */
function getUpNextPinToTopCardJSX(record: ZPXVersionedObject) {
  PfpLog.verbose(`getUpNextPinToTopCardJSX. widget = ${JSON.stringify(record)}`);
  if (record instanceof PfpUpNextPinToTopCardV2) {
    const analyticsMetadata = getAnalyticsMetadataFromPayload(record);
    return createElement(PFPUpNextInFeed, { analyticsMetadata });
  }
  const message = `cannot handle up next rendering for ${record.name}.${record.version}`;
  PfpLog.error(message);
  throw new Error(message);
}

/** The plan's card that the presentation service pins above the feed. */
export const pfpUpNextDefinitions: readonly WidgetTransformer[] = [
  {
    widgetIdentifier: PfpUpNextPinToTopCardV2.identifier,
    widgetRenderer: getUpNextPinToTopCardJSX,
  },
];
