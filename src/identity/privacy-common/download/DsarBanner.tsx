import { useEffect } from 'react';
import { merge, Observable, of, startWith, switchMap } from 'rxjs';

import { loadAhead, loadWhenShown, WhileLoading } from '#core/manifest';
import { createPersonMemory, subscribeToPersonChange } from '#platform/authentication';
import { useObservable } from '#platform/utilities';

import {
  dsarBannerChanges,
  dsarBannerStatus,
  type DsarNews,
  logFailure,
  readDsarNews,
} from './dsarBannerStatus';

const DsarNewsBanner = loadWhenShown(() => import('./DsarNewsBanner'));

const personChanges = new Observable<void>((observer) =>
  subscribeToPersonChange(() => observer.next()),
);

// A new person sees nothing until it's known whose the banner is.
const news = createPersonMemory<DsarNews | undefined>(() => undefined);
const readNews = () => news.load(readDsarNews, (answer) => answer).catch(logFailure);

/** Before home is drawn: the banner then stands from the first frame on. */
export async function recallDsarNews(): Promise<void> {
  await readNews();
  if (news.get()) await loadAhead(DsarNewsBanner);
}

const newsChanges = personChanges.pipe(
  startWith(undefined),
  switchMap(() =>
    merge(of(undefined), dsarBannerChanges.pipe(startWith(undefined), switchMap(readNews))),
  ),
);

/** Tells the person that the copy of their data is being prepared, or ready. Mostly it's nothing. */
export function DsarBanner() {
  useObservable(newsChanges);
  // Known in the first draw already, by which home's list measures its header.
  const current = news.get();
  useEffect(() => void dsarBannerStatus.updateDsarBannerStatus(), []);

  if (!current) return null;
  return (
    <WhileLoading fallback={null}>
      <DsarNewsBanner {...current} />
    </WhileLoading>
  );
}
