import { useEffect, useEffectEvent, useState } from 'react';

import { nativeFetch } from '#native';

import type { NativePictureProps } from './NativePictureProps';

const TIME_LIMIT_MS = 30_000;

export class PictureLoadError extends Error {
  override name = 'PictureLoadError';
}

/** The text of a vector picture, unless it's something else or cut off. */
export async function readVectorPicture(response: Response): Promise<string> {
  const text = await response.text();
  if (/<svg[\s>]/.test(text) && text.includes('</svg>')) return text;
  throw new PictureLoadError('The file is no whole vector picture.');
}

/** What `read` makes of the picture at that address: nothing until then, or after a failure. */
export function useDownload<Content>(
  { uri, onLoad, onError }: NativePictureProps,
  read: (response: Response) => Promise<Content>,
  load: typeof nativeFetch = nativeFetch,
): Content | undefined {
  const [loaded, setLoaded] = useState<{ uri: string; content: Content }>();
  const reportLoad = useEffectEvent(() => onLoad?.());
  const reportError = useEffectEvent((cause: unknown) =>
    onError?.(
      cause instanceof PictureLoadError
        ? cause
        : new PictureLoadError("The picture couldn't be loaded.", { cause }),
    ),
  );

  useEffect(() => {
    let isWanted = true;
    const request = new AbortController();
    const timer = setTimeout(() => request.abort(), TIME_LIMIT_MS);

    async function download() {
      const response = await load(uri, { signal: request.signal });
      if (!response.ok)
        throw new PictureLoadError(`The picture's host answered ${response.status}.`);
      return read(response);
    }

    download()
      .finally(() => clearTimeout(timer))
      .then(
        (content) => {
          if (!isWanted) return;
          setLoaded({ uri, content });
          reportLoad();
        },
        (error: unknown) => isWanted && reportError(error),
      );

    return () => {
      isWanted = false;
      clearTimeout(timer);
      request.abort();
    };
  }, [uri, read, load]);

  return loaded?.uri === uri ? loaded.content : undefined;
}
