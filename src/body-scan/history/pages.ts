import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { dispatch, getActionCreators, getState, subscribe } from '#core/store';
import { AnswerDroppedError } from '#platform/authentication';
import { defineQuery, meshLineClient, type DataOf, type FetchPolicy } from '#platform/health-data';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import type { VbcScan } from '../store';
import { judgeLeftCaptures, unnamedFiles } from './captures';
import { getVbcScans } from './heldScans';
import {
  deleteFilesOfGoneScans,
  putBefore,
  putBehind,
  readContents,
  type KnownRow,
  type PageContents,
} from './knownRow';
import {
  addRecords,
  holdRecords,
  personHistory,
  restoreHistory,
  type PersonHistory,
} from './personHistory';
import { openPlaces, type Places } from './places';
import { MANUAL_ENTRY_FIELDS, SCAN_FIELDS } from './records';

const log = createLogger('VbcScanStore');
const metrics = createMetrics({ serviceName: 'RivuzeAppVbc' });
const METHOD = 'vbcRecordHelpers';

/** How many records the newest page has. */
export const PAGE_SIZE = 10;
const BACKWARD_PAGE_SIZE = 25;

const VbcRecordHistory = defineQuery({
  document: /* GraphQL */ `
    query VbcRecordHistory($input: VbcRecordHistoryInput!) {
      vbcRecordHistory(input: $input) {
        vbcResult {
          ... on VbcRecord { ${SCAN_FIELDS} }
          ... on VbcManualWeightEntry @ifKnown { ${MANUAL_ENTRY_FIELDS} }
        }
        paginationToken { nextToken }
      }
    }
  `,
  variables: v.object({
    input: v.object({ pagingToken: v.optional(v.string()), limit: v.number() }),
  }),
  answer: v.object({
    vbcRecordHistory: v.object({
      vbcResult: v.nullish(v.array(v.nullable(v.looseObject({ __typename: v.string() })))),
      paginationToken: v.nullish(v.object({ nextToken: v.nullish(v.string()) })),
    }),
  }),
});

type History = DataOf<typeof VbcRecordHistory>['vbcRecordHistory'];

/**
 * Checks once what killed captures have left. This comes before the page enters the store, or
 * screens would look for files that aren't kept yet. True if the history now has a scan that the
 * page may lack.
 */
async function judgeOnce(
  held: PersonHistory,
  places: Places | undefined,
  { sessionIds, isWhole }: PageContents,
): Promise<boolean> {
  if (!places || !isWhole || held.hasJudged) return false;
  try {
    const hasStored = await judgeLeftCaptures(places, sessionIds);
    held.hasJudged = true;
    return hasStored;
  } catch (error) {
    log.error(`What a capture has left is still to be judged: ${describeError(error)}`);
    return false;
  }
}

let questions = 0;

/** Removes scans that are no longer in the cloud, once it has named all its records. */
function dropGoneScans(held: PersonHistory, row: KnownRow, places: Places | undefined): void {
  // A weight may be among the records that the service can't name.
  const isThere = (id: string) =>
    row.sessionIds.has(id) ||
    held.unnamed.has(id) ||
    (row.hasNameless && held.records.get(id)?.__typename !== 'VbcRecord');
  const gone = [...held.records.keys()].filter((id) => !isThere(id));
  if (gone.length > 0) {
    dispatch(getActionCreators().vbcScansGone(gone));
    holdRecords(held, new Map([...held.records].filter(([id]) => isThere(id))));
  }
  if (!places) return;
  deleteFilesOfGoneScans(places, row, (name) => unnamedFiles.has(name)).catch((error: unknown) => {
    log.error(`Files of deleted scans are still there: ${describeError(error)}`);
  });
}

/** Adds a page to the known ones. Gives the token of the first unknown page. */
function addToRow(
  held: PersonHistory,
  pagingToken: string | null,
  page: PageContents,
  places: Places | undefined,
): string | null {
  const row = pagingToken ? putBehind(held.row, pagingToken, page) : putBefore(held.row, page);
  const isNews = row !== held.row;
  held.row = row;
  page.fileNames.forEach((name) => unnamedFiles.delete(name));
  page.sessionIds.forEach((id) => held.unnamed.delete(id));
  if (row && isNews && row.next === null && row.isWhole) dropGoneScans(held, row, places);
  return row && !pagingToken ? row.next : page.next;
}

interface AskedPage {
  history: History;
  page: PageContents;
  places: Places | undefined;
}

async function askForPage(
  fetchPolicy: FetchPolicy,
  pagingToken: string | null,
  limit: number,
): Promise<AskedPage> {
  // Opened at once: after the answer, the current person may be another one.
  const held = personHistory.get();
  questions += 1;
  const question = questions;
  const places = openPlaces().catch((error: unknown) => {
    log.error(`The scans' files are out of reach: ${describeError(error)}`);
    return undefined;
  });
  const { data, errors } = await meshLineClient.query({
    query: VbcRecordHistory,
    variables: { input: { pagingToken: pagingToken || undefined, limit } },
    fetchPolicy,
    errorPolicy: 'all',
  });
  const history = data?.vbcRecordHistory;
  // Only the errors tell "no records" from "no access".
  if (!history || (!history.vbcResult && errors.length > 0)) {
    throw new Error(errors[0]?.message ?? 'The answer has no scan history.');
  }
  const page = readContents(question, {
    records: history.vbcResult,
    // A kept page may lack the scan that was stored last.
    hasErrors: errors.length > 0 || fetchPolicy === 'cache-first',
    next: history.paginationToken?.nextToken || null,
  });
  if (!pagingToken && (await judgeOnce(held, await places, page))) {
    return askForPage(fetchPolicy, pagingToken, limit);
  }
  return { history, page, places: await places };
}

/** Brings a page of the history into the store. Tells whether there are more. */
export async function fetchVbcHistoryRecords(
  fetchPolicy: FetchPolicy,
  pagingToken: string | null,
  pageSize?: number,
): Promise<boolean> {
  const startedAt = Date.now();
  const count = (value: number) => {
    metrics.recordDuration(METHOD, 'Latency', Date.now() - startedAt);
    metrics.recordCounter(METHOD, 'Count', value);
  };
  await restoreHistory();

  const queryId = uuid();
  const actions = getActionCreators();
  dispatch(actions.vbcChronelRecordsQueryBegan(queryId, pagingToken || null));
  try {
    const { page } = await personHistory.load(
      () => askForPage(fetchPolicy, pagingToken, pageSize || PAGE_SIZE),
      ({ history, page: contents, places }, value) => {
        // The records come first, or the person would seem to have no scans for a moment.
        const size = addRecords(value, history.vbcResult ?? []);
        log.info(`Valid Vbc record size from chronel :  ${size}`);
        // Known pages aren't asked for again.
        const nextToken = addToRow(value, pagingToken || null, contents, places);
        const result = { state: 'RESOLVED', pagingToken: nextToken } as const;
        dispatch(actions.vbcChronelRecordsQueryFinished(queryId, result));
        return value;
      },
    );
    count(1);
    return page.next !== null;
  } catch (error) {
    log.debug('Error when fetching scans from chronel and saving to statum');
    count(0);
    dispatch(actions.vbcChronelRecordsQueryFinished(queryId, { state: 'FAILED' }));
    throw error;
  }
}

const fetchVbcHistoryRecordsNoCaching = (pagingToken: string | null, pageSize?: number) =>
  fetchVbcHistoryRecords('no-cache', pagingToken, pageSize);

/** Loads the newest page. */
export async function fetchMostRecentScans(): Promise<boolean> {
  return fetchVbcHistoryRecords('network-only', null);
}

export async function forceRefreshStoreFromTelvo(): Promise<void> {
  await fetchVbcHistoryRecordsNoCaching(null);
}

const latestQuery = () => getState().vbcDomain?.chronelRecordsQueryHistory.backwardsPagingHandle;

function untilQueryHasEnded(): Promise<void> {
  return new Promise((resolve) => {
    const stop = subscribe(() => {
      const query = latestQuery();
      if (query && !query.result) return;
      stop();
      resolve();
    });
  });
}

/** Loads the next older page. Tells whether there are more. */
async function pageBackwards(): Promise<boolean> {
  const query = latestQuery();
  if (!query) return fetchMostRecentScans();
  if (!query.result) {
    await untilQueryHasEnded();
    return true;
  }
  if (query.result.state === 'FAILED') {
    return fetchVbcHistoryRecordsNoCaching(null, BACKWARD_PAGE_SIZE);
  }
  const { pagingToken } = query.result;
  return pagingToken !== null && fetchVbcHistoryRecordsNoCaching(pagingToken, BACKWARD_PAGE_SIZE);
}

/** Gives all scans, once the last page of the history has come. */
export async function populateAllSessions(): Promise<VbcScan[]> {
  const askedFor = personHistory.get();
  while (await pageBackwards()) {
    if (personHistory.get() !== askedFor) {
      throw new AnswerDroppedError('The history that was paged in is gone.');
    }
  }
  return [...getVbcScans().values()];
}
