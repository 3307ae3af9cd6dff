import { useEffect } from 'react';

import { FtueHeroVideo } from '#nutrition/pictures';
import { fetchVideoByAssetId } from '#nutrition/recipes';
import { useAsyncLoader } from '#platform/loading';
import { onInternetReachable } from '#platform/utilities';

const findFilm = async () => (await fetchVideoByAssetId(FtueHeroVideo.key))?.location ?? '';

/** The film's address, or "" while nobody knows it. Offline, it comes with the internet. */
export function useIntroductionFilm(): string {
  const { value, error, reload } = useAsyncLoader(findFilm, '');
  useEffect(() => (error ? onInternetReachable(reload) : undefined), [error, reload]);
  return value;
}
