import { getRivuzeDataSource } from '#connectivity/profile';
import { BetaFeatureGatingClient } from '#platform/configuration';
import { DataSourceType } from '#platform/health-data';
import { recordSuccessRate } from '#platform/metrics';
import { createLogger, describeError, isStoreBuild } from '#platform/utilities';

import { vbcSpecificFeatures } from '../features';

const featureLog = createLogger('VBCFeaturesAnalytics');
const sourceLog = createLogger('VBC_DATA_SOURCE');

type GrantedFeatures = Record<string, 'true'>;

async function askForFeatures(): Promise<GrantedFeatures> {
  const granted: GrantedFeatures = {};
  for (const name of vbcSpecificFeatures) {
    if (await BetaFeatureGatingClient.hasAccessToFeature(name, 'FAIL_ERROR'))
      granted[name] = 'true';
  }
  return granted;
}

/** The beta features that the person has, in their order. It never rejects: then there are none. */
export async function getWhitelistedVbcFeatures(): Promise<GrantedFeatures> {
  const metric = 'vbc.featureAnalytics.getWhitelistedVbcFeatures';
  try {
    const granted = isStoreBuild() ? {} : await askForFeatures();
    recordSuccessRate(metric, 1);
    return granted;
  } catch (error) {
    featureLog.warn(
      `Failed to get user's access to feature. Defaulting to no enabled features: ${describeError(error)}`,
    );
    recordSuccessRate(metric, 0);
    return {};
  }
}

export interface VbcDataSource {
  identifier: string;
  type: DataSourceType;
  softwareMetadata: {
    version: string;
    platform: string;
    platformVersion: string;
    algorithmVersion: { algorithm: string; version: string }[];
  };
}

/** What a scan's record says of where it comes from. */
export function createVbcDataSource(isTrainerEnabled: boolean): VbcDataSource {
  const algorithmVersion = isTrainerEnabled ? [{ algorithm: 'Trainer', version: 'enabled' }] : [];
  sourceLog.info(`algorithmVersion: ${algorithmVersion[0]?.algorithm ?? 'none'}`);

  return {
    // All scans share one source, whichever phone took them.
    identifier: DataSourceType.Rivuze,
    type: DataSourceType.Rivuze,
    softwareMetadata: { ...getRivuzeDataSource().softwareMetadata, algorithmVersion },
  };
}
