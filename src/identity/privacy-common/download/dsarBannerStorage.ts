import { Authentication } from '#platform/authentication';
import { createLogger } from '#platform/utilities';

import { privacyMetrics } from '../telemetry/metrics';
import { hasExpired, todayAsCompletedDate } from './completedDate';
import { DataDeliveryServiceClient } from './DataDeliveryServiceClient';
import { COMPLETED, IN_PROGRESS } from './downloadRequests';
import {
  ADOPTED,
  BANNER_KEYS,
  ownStorage as storage,
  PERSON_KEY,
  REQUEST_KEYS,
} from './ownStorage';

interface RequestStatus {
  reqStatus: string | null;
  /** The day on which the request was first seen completed. */
  completedDate: string | null;
  requestId: string | null;
}

/** In the place of a person's id: the banner is whoever's is current. */
export const NEW_REQUEST = 'NEW_REQUEST';

const NO_REQUEST: RequestStatus = { reqStatus: null, completedDate: null, requestId: null };

export const log = createLogger('DSAR_FEED_CARD_STORAGE');
const { decorateAsync } = privacyMetrics;

const toFlag = (isSet: boolean) => (isSet ? 'TRUE' : 'FALSE');
const readFlag = async (key: string) => (await storage.getItem(key)) === 'TRUE';

async function getStoredRequestStatus(): Promise<RequestStatus> {
  const [reqStatus, completedDate, requestId] = await Promise.all([
    storage.getItem('dsarRequestStatus'),
    storage.getItem('completedDate'),
    storage.getItem('dsarRequestId'),
  ]);
  return { reqStatus, completedDate, requestId };
}

/** Removes a request that has expired, and tells whether it did. */
async function checkExpiry(completedDate: string | null): Promise<boolean> {
  if (!hasExpired(completedDate)) return false;
  await storage.multiRemove(REQUEST_KEYS);
  return true;
}

const disableBanner = (): Promise<void> => storage.multiRemove(BANNER_KEYS);

/** Whether what was read is the current person's. Another one may have taken over meanwhile. */
async function isPersonValid(personId: string): Promise<boolean> {
  const currentPersonId = await Authentication.getCurrentPersonId();
  // Between two sign-ins nobody is current, and the same person may come back.
  if (!currentPersonId) return false;

  if (personId === NEW_REQUEST) await storage.setItem(PERSON_KEY, currentPersonId);
  return personId === NEW_REQUEST || personId === currentPersonId;
}

async function getBannerVisibility() {
  const [isLoading, isReady, reqId, pid] = await Promise.all([
    readFlag('isBannerLoading'),
    readFlag('isBannerReady'),
    storage.getItem('dsarRequestId'),
    storage.getItem(PERSON_KEY),
  ]);
  return { isLoading, isReady, reqId: reqId ?? '', pid: pid ?? '' };
}

function setBannerVisibility(isLoading: boolean, isReady: boolean): Promise<void> {
  return storage.multiSet({ isBannerLoading: toFlag(isLoading), isBannerReady: toFlag(isReady) });
}

/** The stored status if that is final, else the service's. None for a request that is no more. */
async function getDsarRequestStatus(): Promise<RequestStatus> {
  const stored = await getStoredRequestStatus();
  if (await checkExpiry(stored.completedDate)) return NO_REQUEST;
  const isFinal = stored.reqStatus === COMPLETED && stored.requestId;
  // The service deletes an adopted one on a day that the phone can't know.
  if (isFinal && !(await readFlag(ADOPTED))) return stored;

  const accessToken = await Authentication.getAccessToken();
  const { exists, status, requestId } = await decorateAsync('isRequestedDataReady')(
    DataDeliveryServiceClient.checkDownloadStatus,
  )(accessToken);
  if (status) log.info(`download status '${status}' with requestId: ${requestId}`);

  if (status !== COMPLETED) return { ...NO_REQUEST, reqStatus: exists ? IN_PROGRESS : null };
  return {
    reqStatus: COMPLETED,
    completedDate: stored.completedDate ?? todayAsCompletedDate(),
    requestId: requestId ?? null,
  };
}

/** It removes nothing. The id comes last, as it makes a completed request final. */
async function setDsarRequestStatus(status: RequestStatus): Promise<void> {
  if (status.reqStatus) await storage.setItem('dsarRequestStatus', status.reqStatus);
  if (status.completedDate) await storage.setItem('completedDate', status.completedDate);
  if (status.requestId) await storage.setItem('dsarRequestId', status.requestId);
}

/** One request of one person, kept across starts. Changes go through `dsarBannerStatus`. */
export const dsarBannerStorage = {
  isBannerEnabled: decorateAsync('isBannerEnabled')(() => readFlag('isBannerEnabled')),
  enableBanner: () => storage.setItem('isBannerEnabled', toFlag(true)),
  disableBanner: decorateAsync('disableBanner')(disableBanner),
  isPersonValid: decorateAsync('isPersonValid')(isPersonValid),

  getBannerVisibility: decorateAsync('getBannerVisibility')(getBannerVisibility),
  setBannerVisibility: decorateAsync('setBannerVisibility')(setBannerVisibility),
  setDismissBanner: decorateAsync('setDismissBanner')(() => setBannerVisibility(false, false)),

  getStoredRequestStatus,
  getDsarRequestStatus: decorateAsync('getDsarRequestStatus')(getDsarRequestStatus),
  setDsarRequestStatus: decorateAsync('setDsarRequestStatus')(setDsarRequestStatus),
};
