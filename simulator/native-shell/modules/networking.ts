import { fromUint8Array, toUint8Array } from 'js-base64';

import { type BlobData, createBlobs } from './blobs';
import type { Device, NativeModules } from './Device';

interface RequestData {
  string?: string;
  base64?: string;
  blob?: BlobData;
}

interface NativeRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: RequestData;
  responseType: 'text' | 'base64' | 'blob';
  timeout: number;
}

/** A width and height for every picture, because nobody looks at them here. */
const PICTURE_SIZE = 100;

/** What `fetch` and `XMLHttpRequest` stand on. Every request goes to the simulated services. */
export function networkingModules({ system, phone, timers, emit }: Device): NativeModules {
  const blobs = createBlobs();
  const underWay = new Map<number, AbortController>();
  let latestId = 0;

  function toBody({ string, base64, blob }: RequestData): string | Uint8Array<ArrayBuffer> | null {
    if (blob) return new Uint8Array(blobs.read(blob));
    return base64 === undefined ? (string ?? null) : new Uint8Array(toUint8Array(base64));
  }

  function toContent(bytes: Uint8Array, responseType: string, type: string) {
    if (responseType === 'blob') return blobs.keep(bytes, type);
    return responseType === 'base64' ? fromUint8Array(bytes) : new TextDecoder().decode(bytes);
  }

  async function send(id: number, { timeout, responseType, data, ...request }: NativeRequest) {
    const controller = new AbortController();
    const { signal } = controller;
    underWay.set(id, controller);
    let isLate = false;
    const timer =
      timeout > 0 &&
      timers.after(timeout, () => {
        isLate = true;
        controller.abort();
      });

    try {
      const { method, url, headers } = request;
      const hasBody = method !== 'GET' && method !== 'HEAD';
      const body = hasBody ? toBody(data) : null;
      const response = await phone.fetch(url, { method, headers, body, signal });
      const bytes = new Uint8Array(await response.arrayBuffer());
      if (!underWay.has(id)) return;

      const answered = Object.fromEntries(response.headers);
      emit('didReceiveNetworkResponse', [id, response.status, answered, response.url || url]);
      const content = toContent(bytes, responseType, answered['content-type'] ?? '');
      if (bytes.length > 0) emit('didReceiveNetworkData', [id, content]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      if (underWay.has(id)) emit('didCompleteNetworkResponse', [id, String(error), isLate]);
    } finally {
      timers.cancel(timer);
      underWay.delete(id);
    }
  }

  const sendOnIos = (request: NativeRequest, answer: (id: number) => void) => {
    latestId += 1;
    answer(latestId);
    void send(latestId, request);
  };

  const sendOnAndroid = (
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    data: RequestData,
    responseType: NativeRequest['responseType'],
    _hasIncrementalUpdates: boolean,
    timeout: number,
  ) =>
    void send(id, {
      method,
      url,
      headers: Object.fromEntries(headers),
      data,
      responseType,
      timeout,
    });

  async function loadPicture(uri: string) {
    const { ok, status } = await phone.fetch(uri);
    if (!ok) throw new Error(`The picture's host answered ${status}.`);
  }

  const getSize = async (uri: string) => {
    await loadPicture(uri);
    return system === 'ios'
      ? [PICTURE_SIZE, PICTURE_SIZE]
      : { width: PICTURE_SIZE, height: PICTURE_SIZE };
  };

  return {
    ...blobs.modules,
    ImageLoader: {
      getSize,
      getSizeWithHeaders: getSize,
      prefetchImage: (uri: string) => loadPicture(uri).then(() => true),
      queryCache: async () => ({}),
      abortRequest() {},
    },
    Networking: {
      sendRequest: system === 'ios' ? sendOnIos : sendOnAndroid,
      abortRequest(id: number) {
        const controller = underWay.get(id);
        underWay.delete(id);
        controller?.abort();
      },
      addListener() {},
      removeListeners() {},
    },
  };
}
