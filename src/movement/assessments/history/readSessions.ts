import { range } from '#platform/utilities';

import { momentNow } from '../../base/dates';

const HISTORY_BEGINS = 2021;

/** A place in the history, which is read backwards, year by year. */
export interface HistoryPlace {
  year: number;
  /** The token of the year's next page. It has no meaning in another year. */
  token?: string;
}

export interface SessionsPage<Session> {
  sessions: readonly Session[];
  nextToken?: string;
}

export const newestPlace = (): HistoryPlace => ({ year: momentNow().year });

function placeAfter({ year }: HistoryPlace, token: string | undefined): HistoryPlace | null {
  if (token) return { year, token };
  return year > HISTORY_BEGINS ? { year: year - 1 } : null;
}

type GetPage<Session> = (place: HistoryPlace) => Promise<SessionsPage<Session>>;

/** Asks at once for the first page of that year and of each year before it. */
function askForYears<Session>(getPage: GetPage<Session>, newest: number) {
  const pages = new Map(
    range(HISTORY_BEGINS, newest + 1).map((year) => [year, getPage({ year })] as const),
  );
  // A page that isn't needed in the end may fail.
  for (const page of pages.values()) page.catch(() => {});
  return pages;
}

/**
 * Reads backwards until `hasEnough` is true, or to the end of the history. Without a next place,
 * there is nothing older. The years before the first are asked for in parallel, as many may be
 * empty.
 */
export async function readSessions<Session>(
  getPage: GetPage<Session>,
  from: HistoryPlace,
  hasEnough?: (sessions: readonly Session[], next: HistoryPlace) => boolean,
): Promise<{ sessions: readonly Session[]; next: HistoryPlace | null }> {
  const sessions: Session[] = [];
  let years = hasEnough ? undefined : askForYears(getPage, from.year);
  let next: HistoryPlace | null = from;
  while (next && !hasEnough?.(sessions, next)) {
    if (next.year < from.year) years ??= askForYears(getPage, next.year);
    const early = next.token ? undefined : years?.get(next.year);
    const page: SessionsPage<Session> = await (early ?? getPage(next));
    sessions.push(...page.sessions);
    next = placeAfter(next, page.nextToken);
  }
  return { sessions, next };
}
