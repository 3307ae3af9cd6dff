import {
  isFeatureUnlocked,
  isServiceAnswering,
  type FeatureDefinition,
} from '#platform/configuration';
import { createMetrics } from '#platform/metrics';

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

async function recordSuccess(): Promise<void> {
  recordCounter('fetchFGSTreatment', 'SuccessRate', Number(await isServiceAnswering()));
}

export async function isFGSFeatureEnabled(feature: FeatureDefinition): Promise<boolean> {
  const { featureName: name } = feature;
  // Timers are told apart by feature, as both cards ask at the same time.
  startLatencyTimer('fetchFGSTreatment', name);
  const isEnabled = await isFeatureUnlocked(feature);
  stopTimerAndRecordLatency('fetchFGSTreatment', false, name);
  // The card doesn't wait for this check of whether the gates have answered with old knowledge.
  void recordSuccess();
  return isEnabled;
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
