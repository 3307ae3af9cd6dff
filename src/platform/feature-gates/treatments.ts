import { createPersonMemory } from '#platform/authentication';
import {
  ALL_FEATURES,
  type FeatureNotification,
  type FeatureNotificationHandler,
} from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { log } from './log';

type Treatments = ReadonlyMap<string, string>;

const published = createPersonMemory<Treatments | undefined>(() => undefined);
const handlersByFeature = new Map<string, Set<FeatureNotificationHandler>>();
/**
 * The features whose treatments were published. They outlast a change of person, like the handlers
 * that were told about them.
 */
let publishedFeatures: readonly string[] = [];

function tell(handler: FeatureNotificationHandler, notification: FeatureNotification): void {
  try {
    handler(notification);
  } catch (error) {
    log.error(`A handler of ${notification.featureName} failed: ${describeError(error)}`);
  }
}

/** Tells the handlers about treatments that are new, changed or gone. */
export function publishTreatments(assigned: Readonly<Record<string, string>>): void {
  const before = published.get();
  const treatments = new Map(Object.entries(assigned));
  const featureNames = new Set([...treatments.keys(), ...publishedFeatures]);
  published.set(treatments);
  publishedFeatures = [...treatments.keys()];

  for (const featureName of featureNames) {
    const treatment = treatments.get(featureName);
    if (before && before.get(featureName) === treatment) continue;

    const handlers = [featureName, ALL_FEATURES].flatMap((name) =>
      Array.from(handlersByFeature.get(name) ?? []),
    );
    for (const handler of handlers) tell(handler, { featureName, treatment });
  }
}

/** Adds a handler, and calls it immediately with known treatments. */
export function addFeatureNotificationHandler(
  name: string,
  handler: FeatureNotificationHandler,
): void {
  const handlers = handlersByFeature.get(name) ?? new Set();
  handlersByFeature.set(name, handlers.add(handler));

  for (const [featureName, treatment] of published.get() ?? []) {
    if (name === featureName || name === ALL_FEATURES) tell(handler, { featureName, treatment });
  }
}

export function removeFeatureNotificationHandler(
  name: string,
  handler: FeatureNotificationHandler,
): void {
  handlersByFeature.get(name)?.delete(handler);
}
