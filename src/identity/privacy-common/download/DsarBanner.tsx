import { useEffect } from 'react';
import { merge, Observable, of, startWith, switchMap } from 'rxjs';

import { loadWhenShown, WhileLoading } from '#core/manifest';
import { subscribeToPersonChange } from '#platform/authentication';
import { useObservable } from '#platform/utilities';

import { dsarBannerChanges, dsarBannerStatus, logFailure, readDsarNews } from './dsarBannerStatus';

const DsarNewsBanner = loadWhenShown(() => import('./DsarNewsBanner'));

const personChanges = new Observable<void>((observer) =>
  subscribeToPersonChange(() => observer.next()),
);

const readNews = () =>
  readDsarNews().catch((error: unknown) => {
    logFailure(error);
    return undefined;
  });

// A new person sees nothing until it's known whose the banner is.
const news = personChanges.pipe(
  startWith(undefined),
  switchMap(() =>
    merge(of(undefined), dsarBannerChanges.pipe(startWith(undefined), switchMap(readNews))),
  ),
);

/** Tells the person that the copy of their data is being prepared, or ready. Mostly it's nothing. */
export function DsarBanner() {
  const current = useObservable(news);
  useEffect(() => void dsarBannerStatus.updateDsarBannerStatus(), []);

  if (!current) return null;
  return (
    <WhileLoading fallback={null}>
      <DsarNewsBanner {...current} />
    </WhileLoading>
  );
}
