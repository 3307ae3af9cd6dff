import { bodyScanBucket } from '../objectStorage/buckets';

export const BODY_SCAN_HOST = 'body-scan.simulated.test';
export const BODY_BACKUP_HOST = 'body-backup.simulated.test';

/** The body scan's remote document, by which the application finds these services. */
export const bodyScanConfiguration = {
  orchestratorEndpoint: `https://${BODY_SCAN_HOST}/sessions`,
  EASIdenzaPoolId: bodyScanBucket.poolId,
  EASIdenzaPoolRegion: 'simulated-1',
  backupEndpoint: `https://${BODY_BACKUP_HOST}/sessions`,
  privacyFaqUrl: 'https://pages.simulated.test/privacy',
};
