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

interface Download<Content> {
  content: Promise<Content>;
  stop: () => void;
  users: number;
}

function startDownload<Content>(
  uri: string,
  read: (response: Response) => Promise<Content>,
  load: typeof nativeFetch,
): Download<Content> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), TIME_LIMIT_MS);

  async function download() {
    const response = await load(uri, { signal: request.signal });
    if (!response.ok) throw new PictureLoadError(`The picture's host answered ${response.status}.`);
    return read(response);
  }

  return {
    content: download().finally(() => clearTimeout(timer)),
    stop() {
      clearTimeout(timer);
      request.abort();
    },
    users: 0,
  };
}

/**
 * Makes the hook that answers what `read` makes of the picture at an address: nothing until then, or
 * after a failure. Those that show the same picture at the same time download it once.
 */
export function createDownloadHook<Content>(
  read: (response: Response) => Promise<Content>,
  load: typeof nativeFetch = nativeFetch,
) {
  const downloads = new Map<string, Download<Content>>();

  function join(uri: string): Download<Content> {
    // A stored file may have been replaced since another picture showed it.
    const download =
      (uri.startsWith('file:') ? undefined : downloads.get(uri)) ?? startDownload(uri, read, load);
    download.users += 1;
    downloads.set(uri, download);
    return download;
  }

  /** The next one begins anew. */
  function forget(uri: string, download: Download<Content>) {
    download.stop();
    if (downloads.get(uri) === download) downloads.delete(uri);
  }

  return function useDownload({ uri, onLoad, onError }: NativePictureProps): Content | undefined {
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
      const download = join(uri);

      download.content.then(
        (content) => {
          if (!isWanted) return;
          setLoaded({ uri, content });
          reportLoad();
        },
        (error: unknown) => {
          forget(uri, download);
          if (isWanted) reportError(error);
        },
      );

      return () => {
        isWanted = false;
        download.users -= 1;
        if (download.users === 0) forget(uri, download);
      };
    }, [uri]);

    return loaded?.uri === uri ? loaded.content : undefined;
  };
}
