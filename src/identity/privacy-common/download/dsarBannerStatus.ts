import { DateTime } from 'luxon';
import { Subject } from 'rxjs';
import * as v from 'valibot';

import { Authentication, createPersonCheck, createPersonRecord } from '#platform/authentication';
import {
  createLogger,
  createSerialQueue,
  describeError,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { privacyMetrics } from '../telemetry/metrics';
import { DataDeliveryServiceClient } from './DataDeliveryServiceClient';
import { forgetReceipt } from './downloadRequests';

/** The steps are recorded under their older names, which the metrics service knows. */
const { decorate, decorateAsync } = privacyMetrics;

const AVAILABLE_FOR = { days: 7 };

const Download = v.object({
  /** The request's id. It's empty until the data are ready. */
  requestId: v.string(),
  /** The day on which the phone first saw that the data are ready: "2025-06-13". */
  readyOn: v.nullable(v.string()),
  isDismissed: v.boolean(),
});

type Download = v.InferOutput<typeof Download>;

const PREPARING: Download = { requestId: '', readyOn: null, isDismissed: false };

/** The current person's request, if there is one. */
const record = createPersonRecord('dataDownload', Download, { isOnlyCopy: true });

const FORMER_KEYS = [
  'dsarPersonId',
  'isBannerEnabled',
  'isBannerLoading',
  'isBannerReady',
  'dsarRequestStatus',
  'dsarRequestId',
  'completedDate',
];

/**
 * Reads the request as earlier releases stored it. They had only one for all persons, with its
 * person's id.
 */
async function readFormer(personId: string): Promise<Record<string, string | null> | null> {
  const former = await RivuzePersistentStorage.multiGet(FORMER_KEYS);
  return former.dsarPersonId === personId ? former : null;
}

function understandFormer(former: Record<string, string | null> | null): Download | null {
  if (!former?.dsarRequestStatus || former.isBannerEnabled !== 'TRUE') return null;

  const isDismissed = former.isBannerLoading !== 'TRUE' && former.isBannerReady !== 'TRUE';
  if (former.dsarRequestStatus !== 'Completed') return { ...PREPARING, isDismissed };

  // The date is in the form "Fri Jun 13 2025", whatever the phone's language is.
  const day = DateTime.fromFormat(former.completedDate ?? '', 'EEE MMM dd yyyy', {
    locale: 'en-US',
  });
  return { requestId: former.dsarRequestId ?? '', readyOn: day.toISODate(), isDismissed };
}

export interface DsarNews {
  stage: 'preparing' | 'ready';
  requestId: string;
}

const log = createLogger('DSAR_FEED_CARD_STORAGE');

export function logFailure(error: unknown): void {
  log.error(`Error occurred: ${describeError(error)}`);
}

/** Fires after each change of the stored state. */
export const dsarBannerChanges = new Subject<void>();

const inTurn = createSerialQueue();

/** Runs changes one after another, so that a slow status check can't replace a newer request. */
function change(work: (ensureSamePerson: () => void) => Promise<void>): Promise<void> {
  const ensureSamePerson = decorate('isPersonValid')(createPersonCheck());
  return inTurn(() => {
    ensureSamePerson();
    return work(ensureSamePerson);
  }).finally(() => dsarBannerChanges.next());
}

const stageOf = ({ readyOn }: Download) => (readyOn ? 'ready' : 'preparing');

/** Whether the data can't be downloaded any more. The time counts from the midnight of that day. */
const hasExpired = ({ readyOn }: Download) =>
  readyOn !== null && DateTime.now() > DateTime.fromISO(readyOn).plus(AVAILABLE_FOR);

/** The stored request. Null if nobody is signed in. */
const readDownload = decorateAsync('isBannerEnabled')(async (): Promise<Download | null> => {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return null;
  return (await record.read()) ?? understandFormer(await readFormer(personId));
});

const removeDownload = decorateAsync('disableBanner')(async () => {
  const personId = await Authentication.getCurrentPersonId();
  // An earlier release's record is deleted first, as it would be read again otherwise.
  if (personId && (await readFormer(personId))) {
    await RivuzePersistentStorage.multiRemove(FORMER_KEYS);
  }
  await record.remove();
});

/** The banner's content for the current person. This calls no service and changes nothing. */
export const readDsarNews = decorateAsync('getBannerVisibility')(async (): Promise<
  DsarNews | undefined
> => {
  const download = await readDownload();
  if (!download || download.isDismissed || hasExpired(download)) return undefined;
  return { stage: stageOf(download), requestId: download.requestId };
});

const checkStatus = decorateAsync('isRequestedDataReady')(
  DataDeliveryServiceClient.checkDownloadStatus,
);

/**
 * Checks the status of a request. It stays the same if nothing has changed, and is null if the
 * request has expired.
 */
const findDownload = decorateAsync('getDsarRequestStatus')(async (
  known: Download,
): Promise<Download | null> => {
  if (hasExpired(known)) return null;
  if (known.readyOn && known.requestId) return known;

  const { exists, status, requestId } = await checkStatus(await Authentication.getAccessToken());
  if (status) log.info(`download status '${status}' with requestId: ${requestId}`);
  if (status !== 'Completed') return exists ? known : null;
  return {
    requestId: requestId ?? '',
    readyOn: known.readyOn ?? DateTime.now().toISODate(),
    // A dismissed banner only returns when the data have become ready.
    isDismissed: known.isDismissed && known.readyOn !== null,
  };
});

async function refresh(ensureSamePerson: () => void): Promise<void> {
  const known = await readDownload();
  if (!known) return;
  const download = await findDownload(known);
  ensureSamePerson();
  if (!download) await removeDownload();
  else if (download !== known) await decorateAsync('setDsarRequestStatus')(record.write)(download);
}

let refreshing: Promise<void> | undefined;

export const dsarBannerStatus = {
  /** Updates the banner. It never rejects: after a failure the banner stays the same. */
  updateDsarBannerStatus(): Promise<void> {
    refreshing ??= change(refresh)
      .catch(logFailure)
      .finally(() => (refreshing = undefined));
    return refreshing;
  },
};

/**
 * Follows a request that the person has just sent. If it existed before, its seven days don't start
 * again.
 */
export function followRequest({ isNew }: { isNew: boolean }): Promise<void> {
  return change(async () => {
    const known = isNew ? null : await readDownload();
    const download = known && !hasExpired(known) ? known : PREPARING;
    await decorateAsync('setBannerVisibility')(record.write)({ ...download, isDismissed: false });
  });
}

export function dismissDsarNews({ stage }: DsarNews): Promise<void> {
  return change(async () => {
    const download = await readDownload();
    // If the data have become ready meanwhile, the person hasn't seen that yet, so the banner
    // stays.
    if (!download || stageOf(download) !== stage) return;
    await decorateAsync('setDismissBanner')(record.write)({ ...download, isDismissed: true });
  });
}

/**
 * Deletes everything that the phone knows about the person's download, when their profile is
 * deleted.
 */
export function forgetDataDownload(): Promise<void> {
  return change(async () => {
    await removeDownload();
    await forgetReceipt();
  });
}
