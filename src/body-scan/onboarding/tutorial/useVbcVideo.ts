import { useEffect, useState } from 'react';

import { createLogger, describeError } from '#platform/utilities';

import { findVbcVideo, type VbcVideo } from './videos';

const log = createLogger('VbcVideos');

/** Where the video is, once that is known. Until another is found, the last one stays. */
export function useVbcVideo(video: VbcVideo): string | undefined {
  const [location, setLocation] = useState<string>();

  useEffect(() => {
    let isWanted = true;
    findVbcVideo(video).then(
      (found) => found !== undefined && isWanted && setLocation(found),
      (error: unknown) => log.warn(`The videos are unknown: ${describeError(error)}`),
    );
    return () => void (isWanted = false);
  }, [video]);

  return location;
}
