import { isFeatureUnlocked, type FeatureDefinition } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';
import { describeError, Log } from '#platform/utilities';

import { educationTipsVideosFGSFeature, textMessagesEducationCardFGSFeature } from '../../features';

const accessoryFeedCardGatingMetricsRecorder = createMetrics({
  serviceName: 'AccessoryFeedCard',
  metrics: {
    fetchFGSTreatment: ['SuccessRate', 'ExecutionTime'],
    fetchUserPool: ['SuccessRate', 'ExecutionTime'],
    featureGatingStatus: ['ExecutionTime'],
  },
});

const { recordCounter, startLatencyTimer, stopTimerAndRecordLatency } =
  accessoryFeedCardGatingMetricsRecorder;

/** A feature whose treatment can't be learnt is off. */
export async function isFGSFeatureEnabled(feature: FeatureDefinition): Promise<boolean> {
  const { featureName: name } = feature;
  // By feature: both cards ask at the same time.
  startLatencyTimer('fetchFGSTreatment', name);
  try {
    const isEnabled = await isFeatureUnlocked(feature);
    recordCounter('fetchFGSTreatment', 'SuccessRate', 1);
    return isEnabled;
  } catch (error) {
    Log.error(
      'AccessoryFeedCardFGSFeatures',
      `Error while resolving FGS treatment for the feature ${name}. ${describeError(error)}`,
    );
    recordCounter('fetchFGSTreatment', 'SuccessRate', 0);
    return false;
  } finally {
    stopTimerAndRecordLatency('fetchFGSTreatment', false, name);
  }
}

async function checkGate(feature: FeatureDefinition): Promise<boolean> {
  startLatencyTimer('featureGatingStatus', feature.featureName);
  const isEnabled = await isFGSFeatureEnabled(feature);
  stopTimerAndRecordLatency('featureGatingStatus', false, feature.featureName);
  return isEnabled;
}

export const isViewEducationTipsVideosFeatureEnabled = () =>
  checkGate(educationTipsVideosFGSFeature);

export const isTextMessagesEducationCardFeatureEnabled = () =>
  checkGate(textMessagesEducationCardFGSFeature);
