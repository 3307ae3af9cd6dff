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
import { ddsRequestId } from './downloadRequests';

/** Under the names that the steps have always had for the metrics service. */
const { decorate, decorateAsync } = privacyMetrics;

const AVAILABLE_FOR = { days: 7 };

const Download = v.object({
  /** Empty until the data is ready. */
  requestId: v.string(),
  /** The day on which the phone first saw it ready: "2025-06-13". */
  readyOn: v.nullable(v.string()),
  isDismissed: v.boolean(),
});

type Download = v.InferOutput<typeof Download>;

const PREPARING: Download = { requestId: '', readyOn: null, isDismissed: false };

/** The request that the phone follows for the current person. */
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

/** Earlier releases kept one request for all. It names its person, and waits for them. */
async function readFormer(personId: string): Promise<Record<string, string | null> | null> {
  const former = await RivuzePersistentStorage.multiGet(FORMER_KEYS);
  return former.dsarPersonId === personId ? former : null;
}

function understandFormer(former: Record<string, string | null> | null): Download | null {
  if (!former?.dsarRequestStatus || former.isBannerEnabled !== 'TRUE') return null;

  const isDismissed = former.isBannerLoading !== 'TRUE' && former.isBannerReady !== 'TRUE';
  if (former.dsarRequestStatus !== 'Completed') return { ...PREPARING, isDismissed };

  // "Fri Jun 13 2025", whatever the phone's language.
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

/** Tells of each change of the stored state, when it is through. */
export const dsarBannerChanges = new Subject<void>();

const inTurn = createSerialQueue();

/** One after another: a slow status check must not write over a newer request. */
function change(work: (ensureSamePerson: () => void) => Promise<void>): Promise<void> {
  const ensureSamePerson = decorate('isPersonValid')(createPersonCheck());
  return inTurn(() => {
    ensureSamePerson();
    return work(ensureSamePerson);
  }).finally(() => dsarBannerChanges.next());
}

const stageOf = ({ readyOn }: Download) => (readyOn ? 'ready' : 'preparing');

/** Counted from that day's midnight. */
const hasExpired = ({ readyOn }: Download) =>
  readyOn !== null && DateTime.now() > DateTime.fromISO(readyOn).plus(AVAILABLE_FOR);

/** None between two sign-ins. */
const readDownload = decorateAsync('isBannerEnabled')(async (): Promise<Download | null> => {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return null;
  return (await record.read()) ?? understandFormer(await readFormer(personId));
});

const removeDownload = decorateAsync('disableBanner')(async () => {
  const personId = await Authentication.getCurrentPersonId();
  // First what an earlier release has kept, or it would come back.
  if (personId && (await readFormer(personId))) {
    await RivuzePersistentStorage.multiRemove(FORMER_KEYS);
  }
  await record.remove();
});

/** What the banner has to say to the current person. It asks no service and changes nothing. */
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

/** What is known, as long as there is no news. Null for a request that is no more. */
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
    // Only news brings a dismissed banner back.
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
    const known = isNew ? null : await readDownload();
    const download = known && !hasExpired(known) ? known : PREPARING;
    await decorateAsync('setBannerVisibility')(record.write)({ ...download, isDismissed: false });
  });
}

export function dismissDsarNews({ stage }: DsarNews): Promise<void> {
  return change(async () => {
    const download = await readDownload();
    // If the data has become ready meanwhile, the person hasn't seen that yet.
    if (!download || stageOf(download) !== stage) return;
    await decorateAsync('setDismissBanner')(record.write)({ ...download, isDismissed: true });
  });
}

/** Removes all that the phone knows of the person's download: for their profile's deletion. */
export function forgetDataDownload(): Promise<void> {
  return change(async () => {
    await removeDownload();
    await RivuzePersistentStorage.removeItem(ddsRequestId);
  });
}
