import { useEffect, useEffectEvent, useState } from 'react';

import { nativeFetch } from '#native';

import type { NativePictureProps } from './NativePictureProps';

const TIME_LIMIT_MS = 30_000;

export class PictureLoadError extends Error {
  override name = 'PictureLoadError';
}

/** Reads a vector picture's text. Fails if it's something else or incomplete. */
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
 * Creates a hook that downloads a picture and returns the result of `read`. Until then, and after a
 * failure, it returns undefined. If a picture is shown in several places at the same time, it's
 * only downloaded once.
 */
export function createDownloadHook<Content>(
  read: (response: Response) => Promise<Content>,
  load: typeof nativeFetch = nativeFetch,
) {
  const downloads = new Map<string, Download<Content>>();

  function join(uri: string): Download<Content> {
    // Stored files are always read again, as they may have been replaced.
    const download =
      (uri.startsWith('file:') ? undefined : downloads.get(uri)) ?? startDownload(uri, read, load);
    download.users += 1;
    downloads.set(uri, download);
    return download;
  }

  /** Forgets a download, so that the next one starts again. */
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
