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

// The banner's content. It belongs to a person, so that a new one never sees another's.
const news = createPersonMemory<DsarNews | undefined>(() => undefined);
const readNews = () => news.load(readDsarNews, (answer) => answer).catch(logFailure);

/** Reads the banner's content before home is drawn, so that it shows from the first frame on. */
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

/** Says that the copy of the person's data is being prepared, or is ready. Usually it's empty. */
export function DsarBanner() {
  useObservable(newsChanges);
  // This is read while drawing, as home's list measures its header at the first draw.
  const current = news.get();
  useEffect(() => void dsarBannerStatus.updateDsarBannerStatus(), []);

  if (!current) return null;
  return (
    <WhileLoading fallback={null}>
      <DsarNewsBanner {...current} />
    </WhileLoading>
  );
}
