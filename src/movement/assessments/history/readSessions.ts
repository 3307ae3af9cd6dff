import { range } from '#platform/utilities';

import { momentNow } from '../../base/dates';

const HISTORY_BEGINS = 2021;

/** Somewhere in the history, which is read back year by year. */
export interface HistoryPlace {
  year: number;
  /** Of the year's next page. It means nothing in another year. */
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

/** The first page of that year and of each before it, all asked for at once. */
function askForYears<Session>(getPage: GetPage<Session>, newest: number) {
  const pages = new Map(
    range(HISTORY_BEGINS, newest + 1).map((year) => [year, getPage({ year })] as const),
  );
  // One that isn't needed in the end may fail.
  for (const page of pages.values()) page.catch(() => {});
  return pages;
}

/**
 * Reads on until there is enough, as `hasEnough` says before each next place, or to the end. Without a
 * next place there is nothing older. The years behind the first are asked for side by side, as many may
 * be empty.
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
