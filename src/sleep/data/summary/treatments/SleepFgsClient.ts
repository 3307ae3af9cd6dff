import {
  addFeatureNotificationHandler,
  getFeatureTreatments,
  isServiceAnswering,
  removeFeatureNotificationHandler,
  useTreatment,
  type FeatureNotification,
} from '#platform/configuration';
import { createMetrics } from '#platform/metrics';
import { filterMap } from '#platform/utilities';

interface Feature {
  featureName: string;
  /** The treatments' names, by what they mean. */
  treatments: Readonly<Record<string, string>>;
}

const FEATURES = {
  ShouldShowSleepEducationCards: {
    featureName: 'ShouldShowSleepEducationCards',
    treatments: { Show: 'T1', DontShow: 'C' },
  },
  DomainHubDomainPriority: {
    featureName: 'DomainHubDomainPriority',
    treatments: { NormalPriority: 'C', SleepHighPriority: 'T1' },
  },
  BiometricSkinTemperatureRender: {
    featureName: 'Sleep-Biometric-SkinTemperature-Render',
    treatments: { ShouldRender: 'C', ShouldNotRender: 'T1' },
  },
  HomeFeedDomainPriority: {
    featureName: 'HomeFeedDomainPriority',
    treatments: { NormalPriority: 'C', SleepHighPriority: 'T1' },
  },
} as const satisfies Record<string, Feature>;

type Features = typeof FEATURES;
type FeatureName = keyof Features;
type ValueOf<Name extends FeatureName> = keyof Features[Name]['treatments'] & string;
type Values = { readonly [Name in FeatureName]?: ValueOf<Name> };

/** A dimension of the metrics: the features of the latest request. */
let featureNames = '';

const metrics = createMetrics({
  serviceName: 'RivuzeNappikShellSemanticFgsClient',
  metrics: { GetFeatureTreatments: ['SuccessRate'], ResolveFeatureValue: ['UnknownTreatment'] },
  pivots: [{ key: 'featureNames', getValue: () => featureNames }],
});

async function findTreatment(featureName: string): Promise<string | undefined> {
  metrics.startLatencyTimer('GetFeatureTreatments', featureName);
  const { treatmentData } = await getFeatureTreatments({ features: [{ name: featureName }] });
  featureNames = featureName;
  void isServiceAnswering().then((isAnswering) => {
    // At a start this takes a while, in which other features are asked for.
    featureNames = featureName;
    metrics.recordCounter('GetFeatureTreatments', 'SuccessRate', Number(isAnswering));
  });
  metrics.stopTimerAndRecordForegroundOnlyLatency('GetFeatureTreatments', false, featureName);
  return treatmentData[featureName];
}

function reportUnknown({ treatments }: Feature, treatment: string | undefined): void {
  if (!treatment || Object.values(treatments).includes(treatment)) return;
  featureNames = '';
  metrics.recordCounter('ResolveFeatureValue', 'UnknownTreatment');
}

async function hasValue(feature: Feature, value: string): Promise<boolean> {
  const treatment = await findTreatment(feature.featureName);
  reportUnknown(feature, treatment);
  return treatment === feature.treatments[value];
}

/** A feature without a treatment has none of its values. */
export const SleepFgsClient = {
  hasTreatment: <Name extends FeatureName>(name: Name, value: ValueOf<Name>): Promise<boolean> =>
    hasValue(FEATURES[name], value),

  async hasTreatments(values: Values): Promise<Record<string, boolean>> {
    const asked: Partial<Record<string, string>> = values;
    const answers = filterMap(Object.entries<Feature>(FEATURES), ([name, feature]) => {
      const value = asked[name];
      return value ? hasValue(feature, value).then((answer) => [name, answer] as const) : null;
    });
    return Object.fromEntries(await Promise.all(answers));
  },

  /**
   * Calls back once the treatment is known, and with each change. Gives a function that stops it.
   */
  addFeatureListener<Name extends FeatureName>(
    name: Name,
    value: ValueOf<Name>,
    callback: (hasTreatment: boolean) => void,
  ): () => void {
    const feature: Feature = FEATURES[name];
    function tell({ treatment }: FeatureNotification) {
      reportUnknown(feature, treatment);
      callback(treatment === feature.treatments[value]);
    }
    addFeatureNotificationHandler(feature.featureName, tell);
    return () => removeFeatureNotificationHandler(feature.featureName, tell);
  },

  /** Whether the feature has that treatment. False while the treatment isn't known. */
  useHasFeatureTreatment<Name extends FeatureName>(name: Name, value: ValueOf<Name>): boolean {
    const { featureName, treatments }: Feature = FEATURES[name];
    return useTreatment(featureName) === treatments[value];
  },
};
