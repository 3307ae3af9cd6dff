import * as v from 'valibot';

import { deleteFile, listFiles, toFileName } from '#native/files';
import { createPersonCheck, createPersonRecord } from '#platform/authentication';
import { filterMap, ONE_DAY_MS, readableItemsOf } from '#platform/utilities';

import { isPart, type Places } from './places';

const Listed = v.object({ assetId: v.string() });
const WithFiles = v.fallback(
  v.object({ assets: readableItemsOf('listed files of a scan', Listed) }),
  { assets: [] },
);

/** What one page tells about the records in the cloud. */
export interface PageContents {
  /** The number of the request. If a later one was answered first, this answer tells nothing. */
  question: number;
  sessionIds: ReadonlySet<string>;
  /**
   * Whether there are records of a kind that the phone doesn't know. Only their existence is
   * reported.
   */
  hasNameless: boolean;
  fileNames: ReadonlySet<string>;
  next: string | null;
  /** Whether the page is certain to name all of its records. */
  isWhole: boolean;
}

/** The pages without a gap from the newest one back. `next` leads to the older ones. */
export type KnownRow = PageContents;

interface Answer {
  records: readonly (Record<string, unknown> | null)[] | null | undefined;
  hasErrors: boolean;
  next: string | null;
}

/**
 * Reads which records and files a page names. Even a broken record counts, as its files may be the
 * only copy.
 */
export function readContents(question: number, { records, hasErrors, next }: Answer): PageContents {
  const known = (records ?? []).filter((record) => record !== null);
  const assets = known.flatMap((record) => v.parse(WithFiles, record).assets);
  const sessionIds = filterMap(known, ({ vbcSessionId: id }) =>
    typeof id === 'string' ? id : undefined,
  );
  return {
    question,
    sessionIds: new Set(sessionIds),
    hasNameless: sessionIds.length < known.length,
    fileNames: new Set(assets.map(({ assetId }) => toFileName(assetId))),
    next,
    isWhole: !hasErrors && known.length === records?.length,
  };
}

const join = (row: KnownRow, page: PageContents, next: string | null): KnownRow => ({
  question: row.question,
  sessionIds: new Set([...row.sessionIds, ...page.sessionIds]),
  hasNameless: row.hasNameless || page.hasNameless,
  fileNames: new Set([...row.fileNames, ...page.fileNames]),
  next,
  isWhole: row.isWhole && page.isWhole,
});

/**
 * Puts a newest page in front of the known ones. Without a common record, there may be a gap
 * between them.
 */
export function putBefore(row: KnownRow | undefined, page: PageContents): KnownRow {
  if (row && page.question < row.question) return row;
  if (!row || page.next === null) return page;
  const known = [...row.sessionIds];
  if (!known.some((id) => page.sessionIds.has(id))) return page;
  const reachesFurther = known.every((id) => page.sessionIds.has(id));
  return { ...join(row, page, reachesFurther ? page.next : row.next), question: page.question };
}

/** Puts a page behind the known ones. The token is the one with which it was asked for. */
export function putBehind(row: KnownRow | undefined, token: string, page: PageContents) {
  return row?.next === token ? join(row, page, page.next) : row;
}

/** Since when the cloud has named no scan with that file, in epoch milliseconds. */
const missingFiles = createPersonRecord('bodyScanMissing', v.record(v.string(), v.number()));

/**
 * Deletes the files of scans that the cloud has no longer: another phone may have deleted them. As
 * they may be the only copy, and one answer may be wrong, a second answer a day later has to agree.
 */
export async function deleteFilesOfGoneScans(
  { kept }: Places,
  { sessionIds, fileNames }: KnownRow,
  isNew: (fileName: string) => boolean,
): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const now = Date.now();
  const sessions = [...sessionIds].map(toFileName);
  const missing = (await listFiles(kept)).filter(
    (file) =>
      !isPart(file) &&
      !fileNames.has(file.name) &&
      !isNew(file.name) &&
      // The scan's record may have lost its list of files.
      !sessions.some((session) => file.name.startsWith(`${session}-`)),
  );
  const noted = await missingFiles.read();
  ensureSamePerson();

  // The noted time may be in the future, if the phone's clock was fast.
  const since = missing.map(({ name }) => [name, Math.min(noted?.[name] ?? now, now)] as const);
  const isGone = ([, time]: (typeof since)[number]) => now - time >= ONE_DAY_MS;
  if (noted || since.length > 0) {
    await missingFiles.write(Object.fromEntries(since.filter((file) => !isGone(file))));
  }
  await Promise.all(since.filter(isGone).map(([name]) => deleteFile(`${kept}/${name}`)));
}
