import { Subject } from 'rxjs';

import { Authentication } from '#platform/authentication';
import { findLastDeletion } from '#platform/uploads';
import { createSerialQueue, describeError, isYoungerThan, ONE_DAY_MS } from '#platform/utilities';

import { hasExpired, todayAsCompletedDate } from './completedDate';
import { COMPLETED, IN_PROGRESS, isDownloadInProgress } from './downloadRequests';
import { dsarBannerStorage as stored, log, NEW_REQUEST } from './dsarBannerStorage';
import { ADOPTED, ASKED_ON, ddsRequestId, ownStorage, PERSON_KEY } from './ownStorage';

export interface DsarNews {
  stage: 'preparing' | 'ready';
  requestId: string;
}

/** Tells of each change of the stored state, when it is through. */
export const dsarBannerChanges = new Subject<void>();

const inTurn = createSerialQueue();

/** One after another: a slow status check must not write over a newer request. */
function change(work: () => Promise<void>): Promise<void> {
  return inTurn(work).finally(() => dsarBannerChanges.next());
}

export function logFailure(error: unknown): void {
  log.error(`Error occurred: ${describeError(error)}`);
}

function raiseBannerFor(status: string): Promise<void> {
  return stored.setBannerVisibility(status !== COMPLETED, status === COMPLETED);
}

/** The request that the phone follows for the current person. */
async function readOwnRequest() {
  if (!(await stored.isBannerEnabled())) return undefined;

  const [visibility, request, personId] = await Promise.all([
    stored.getBannerVisibility(),
    stored.getStoredRequestStatus(),
    Authentication.getCurrentPersonId(),
  ]);
  const { reqStatus, completedDate } = request;
  if (visibility.pid !== personId || !reqStatus || hasExpired(completedDate)) return undefined;
  return { ...visibility, reqStatus };
}

/** What the banner has to say to the current person. It asks no service and changes nothing. */
export async function readDsarNews(): Promise<DsarNews | undefined> {
  const request = await readOwnRequest();
  if (!request?.isLoading && !request?.isReady) return undefined;
  return { stage: request.isReady ? 'ready' : 'preparing', requestId: request.reqId };
}

/** Once a day, while the phone knows of no request: the person may have made one on another phone. */
async function adoptRequest(): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  const today = todayAsCompletedDate();
  if (!personId || (await ownStorage.getItem(ASKED_ON)) === today) return;
  // Right after a deletion of all data, the service still knows of a request.
  if (isYoungerThan(await findLastDeletion(personId), ONE_DAY_MS)) return;

  const exists = await isDownloadInProgress(await Authentication.getAccessToken());
  if (!(await stored.isPersonValid(personId))) return;
  // In one write: nobody asks again today.
  await ownStorage.multiSet({
    [PERSON_KEY]: personId,
    [ASKED_ON]: today,
    ...(exists && {
      [ADOPTED]: 'TRUE',
      isBannerEnabled: 'TRUE',
      isBannerLoading: 'TRUE',
      dsarRequestStatus: IN_PROGRESS,
    }),
  });
}

async function refresh(): Promise<void> {
  if (!(await stored.isBannerEnabled())) await adoptRequest();
  if (!(await stored.isBannerEnabled())) return;
  const { pid } = await stored.getBannerVisibility();
  if (!(await stored.isPersonValid(pid))) return;

  const before = await stored.getStoredRequestStatus();
  const now = before.reqStatus ? await stored.getDsarRequestStatus() : before;
  // The person may have changed meanwhile, and the answer be the other one's.
  if (!(await stored.isPersonValid(pid))) return;

  if (!now.reqStatus) {
    // The service has an expired copy for some hours more, which isn't to be adopted.
    await ownStorage.setItem(ASKED_ON, todayAsCompletedDate());
    return stored.disableBanner();
  }
  // Only for news, so that a dismissed banner stays away. First, so that a kill loses none.
  if (now.reqStatus !== before.reqStatus) await raiseBannerFor(now.reqStatus);
  await stored.setDsarRequestStatus(now);
}

let refreshing: Promise<void> | undefined;

export const dsarBannerStatus = {
  /** Brings the banner up to date. It never rejects: after a failure the banner stays as it was. */
  updateDsarBannerStatus(): Promise<void> {
    refreshing ??= change(refresh)
      .catch(logFailure)
      .finally(() => (refreshing = undefined));
    return refreshing;
  },
};

/** For a request that the person has just asked for. One that was there keeps its seven days. */
export function followRequest({ isNew }: { isNew: boolean }): Promise<void> {
  return change(async () => {
    const known = isNew ? undefined : await readOwnRequest();
    if (known) return raiseBannerFor(known.reqStatus);

    await stored.disableBanner();
    if (!(await stored.isPersonValid(NEW_REQUEST))) return;
    if (!isNew) await ownStorage.setItem(ADOPTED, 'TRUE');
    await raiseBannerFor(IN_PROGRESS);
    await stored.setDsarRequestStatus({
      reqStatus: IN_PROGRESS,
      completedDate: null,
      requestId: null,
    });
    await stored.enableBanner();
  });
}

export function dismissDsarNews({ stage }: DsarNews): Promise<void> {
  return change(async () => {
    // If the data has become ready meanwhile, the person hasn't seen that yet.
    if ((await readDsarNews())?.stage === stage) await stored.setDismissBanner();
  });
}

/** Removes all that the phone knows of the person's download: for their profile's deletion. */
export function forgetDataDownload(): Promise<void> {
  return change(async () => {
    await stored.disableBanner();
    await ownStorage.multiRemove([PERSON_KEY, ASKED_ON, ddsRequestId]);
  });
}
