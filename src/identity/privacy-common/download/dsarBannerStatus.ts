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
const record = createPersonRecord('dataDownload', Download, {
  isOnlyCopy: true,
  // Whose that was, the service knows: it's silent until there is news.
  former: { key: 'dsarRequestStatus', meaning: { ...PREPARING, isDismissed: true } },
});

/** What else earlier releases kept of it. Nobody reads it any more. */
const FORMER_KEYS = ['dsarPersonId', 'dsarRequestId', 'ddsRequestId', 'completedDate'];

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
  const ensureSamePerson = createPersonCheck();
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
const readDownload = async (): Promise<Download | null> =>
  (await Authentication.getCurrentPersonId()) ? record.read() : null;

/** What the banner has to say to the current person. It asks no service and changes nothing. */
export async function readDsarNews(): Promise<DsarNews | undefined> {
  const download = await readDownload();
  if (!download || download.isDismissed || hasExpired(download)) return undefined;
  return { stage: stageOf(download), requestId: download.requestId };
}

const checkStatus = privacyMetrics.decorateAsync('isRequestedDataReady')(
  DataDeliveryServiceClient.checkDownloadStatus,
);

async function refresh(ensureSamePerson: () => void): Promise<void> {
  const known = await readDownload();
  if (!known) return;
  if (hasExpired(known)) return record.remove();
  if (known.readyOn && known.requestId) return;

  const { exists, status, requestId } = await checkStatus(await Authentication.getAccessToken());
  ensureSamePerson();
  if (status) log.info(`download status '${status}' with requestId: ${requestId}`);

  if (status === 'Completed') {
    await record.write({
      requestId: requestId ?? '',
      readyOn: known.readyOn ?? DateTime.now().toISODate(),
      // Only news brings a dismissed banner back.
      isDismissed: known.isDismissed && known.readyOn !== null,
    });
  } else if (!exists) await record.remove();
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
    const known = isNew ? null : await record.read();
    const download = known && !hasExpired(known) ? known : PREPARING;
    await record.write({ ...download, isDismissed: false });
  });
}

export function dismissDsarNews({ stage }: DsarNews): Promise<void> {
  return change(async () => {
    const download = await record.read();
    // If the data has become ready meanwhile, the person hasn't seen that yet.
    if (!download || stageOf(download) !== stage) return;
    await record.write({ ...download, isDismissed: true });
  });
}

/** Removes all that the phone knows of the person's download: for their profile's deletion. */
export function forgetDataDownload(): Promise<void> {
  return change(async () => {
    await record.remove();
    await RivuzePersistentStorage.multiRemove(FORMER_KEYS);
  });
}
