import { Authentication, createPersonCheck } from '#platform/authentication';
import { createLogger } from '#platform/utilities';

import { BASE_LOGGING_TAG } from '../constants';
import { initiateDownloadRequest, isDownloadInProgress } from './downloadRequests';
import { dsarBannerStatus, followRequest } from './dsarBannerStatus';

const log = createLogger(BASE_LOGGING_TAG);

/**
 * Requests a copy of the data, and shows the banner. It can be repeated safely, as the service
 * knows whether there's a request already.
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
  // An earlier request may be ready by now.
  if (!isNew) void dsarBannerStatus.updateDsarBannerStatus();
  log.debug('download created');
}
