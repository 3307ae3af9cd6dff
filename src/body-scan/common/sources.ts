import type { DataSourceType } from '#platform/health-data';

/** Not built yet. The beta features that the person has, in their order. It never rejects. */
export async function getWhitelistedVbcFeatures(): Promise<Record<string, 'true'>> {
  return {};
}

export interface VbcDataSource {
  identifier: string;
  type: DataSourceType;
  softwareMetadata?: {
    version: string;
    platform: string;
    platformVersion: string;
    algorithmVersion: { algorithm: string; version: string }[];
  };
}

/** Not built yet: it leaves out the software. */
export function createVbcDataSource(_isTrainerEnabled: boolean): VbcDataSource {
  return { identifier: 'Rivuze', type: 'Rivuze' };
}
