import { Authentication, createPersonCheck } from '#platform/authentication';
import { createLogger } from '#platform/utilities';

import { BASE_LOGGING_TAG } from '../constants';
import { initiateDownloadRequest, isDownloadInProgress } from './downloadRequests';
import { dsarBannerStatus, followRequest } from './dsarBannerStatus';

const log = createLogger(BASE_LOGGING_TAG);

/**
 * Resolves when the service has a request of the current person and the banner is up. It is safe to
 * repeat: the service, not the phone, knows whether there is one already.
 */
export async function ensureDataDownloadRequested(): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const accessToken = await Authentication.getAccessToken();
  const requestTime = String(Date.now());

  log.debug('checking if download exists');
  const isNew = !(await isDownloadInProgress(accessToken));
  log.debug(isNew ? 'initiating download' : 'download exists');
  if (isNew) await initiateDownloadRequest(accessToken, requestTime);

  ensureSamePerson();
  await followRequest({ isNew });
  // An earlier one may be ready by now.
  if (!isNew) void dsarBannerStatus.updateDsarBannerStatus();
  log.debug('download created');
}
