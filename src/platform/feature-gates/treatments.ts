import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  ALL_FEATURES,
  RivuzeStoreReviewCohortixGroup,
  type FeatureNotification,
  type FeatureNotificationHandler,
} from '#platform/configuration';
import { describeError, readableItemsOf } from '#platform/utilities';

import { log } from './log';

type Treatments = ReadonlyMap<string, string>;

const known = createPersonMemory<Treatments | undefined>(() => undefined);
const stored = createPersonRecord('treatments', readableItemsOf(v.tuple([v.string(), v.string()])));
const handlersByFeature = new Map<string, Set<FeatureNotificationHandler>>();
/** Outlives a change of person, as do the handlers that were told of these features. */
let publishedFeatures: readonly string[] = [];

/** The service's last answer for this person, however old. */
export const getKnownTreatments = known.get;

function tell(handler: FeatureNotificationHandler, notification: FeatureNotification): void {
  try {
    handler(notification);
  } catch (error) {
    log.error(`A handler of ${notification.featureName} failed: ${describeError(error)}`);
  }
}

/** Holds the treatments, and tells the handlers those that are new, changed or gone. */
function hold(treatments: Treatments): void {
  const before = known.get();
  const featureNames = new Set([...treatments.keys(), ...publishedFeatures]);
  known.set(treatments);
  publishedFeatures = [...treatments.keys()];

  for (const featureName of featureNames) {
    const treatment = treatments.get(featureName);
    if (before && before.get(featureName) === treatment) continue;

    const handlers = [featureName, ALL_FEATURES].flatMap((name) =>
      Array.from(handlersByFeature.get(name) ?? []),
    );
    for (const handler of handlers) {
      tell(handler, {
        featureName,
        treatment: treatment ?? RivuzeStoreReviewCohortixGroup.CONTROL,
      });
    }
  }
}

/** For an answer of the service. */
export function publishTreatments(treatments: Treatments): void {
  if (treatments === known.get()) return;
  void stored.write([...treatments]);
  hold(treatments);
}

/** While the service hasn't answered in this run, its last answer of an earlier one holds. */
export async function recallTreatments(): Promise<void> {
  if (known.get()) return;
  const entries = await stored.read();
  if (entries && !known.get()) hold(new Map(entries));
}

/** What is known already, the handler hears at once. */
export function addFeatureNotificationHandler(
  name: string,
  handler: FeatureNotificationHandler,
): void {
  const handlers = handlersByFeature.get(name) ?? new Set();
  handlersByFeature.set(name, handlers.add(handler));

  for (const [featureName, treatment] of known.get() ?? []) {
    if (name === featureName || name === ALL_FEATURES) tell(handler, { featureName, treatment });
  }
}

export function removeFeatureNotificationHandler(
  name: string,
  handler: FeatureNotificationHandler,
): void {
  handlersByFeature.get(name)?.delete(handler);
}
