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

/** Reads on until there is enough. Without a next place there is nothing older. */
export async function readSessions<Session>(
  getPage: (place: HistoryPlace) => Promise<SessionsPage<Session>>,
  from: HistoryPlace,
  hasEnough: (sessions: readonly Session[]) => boolean,
): Promise<{ sessions: readonly Session[]; next: HistoryPlace | null }> {
  const sessions: Session[] = [];
  let next: HistoryPlace | null = from;
  while (next && !hasEnough(sessions)) {
    const page: SessionsPage<Session> = await getPage(next);
    sessions.push(...page.sessions);
    next = placeAfter(next, page.nextToken);
  }
  return { sessions, next };
}
