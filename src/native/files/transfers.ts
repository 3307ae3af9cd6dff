import { NativeFiles, type FileTransfer } from '#native';

import { writeWhole } from './files';
import { toPath } from './toPath';

/** Thrown when the host has refused a transfer, or the file is incomplete. */
export class FileTransferError extends Error {
  override name = 'FileTransferError';

  constructor(
    message: string,
    readonly status: number,
  ) {
    super(message);
  }
}

interface TransferOptions {
  headers?: Record<string, string>;
  /** Cancels the transfer. Without this, it takes as long as the phone allows. */
  signal?: AbortSignal;
}

interface UploadOptions extends TransferOptions {
  method: 'PUT' | 'POST';
  /**
   * The headers. They need the file's type, as Android doesn't send a file without it, and
   * signatures have to include it.
   */
  headers: Record<string, string> & { 'content-type': string };
}

let transfersBegun = 0;

/** The same error as from `fetch` on the phone. */
const abortError = () => Object.assign(new Error('Aborted'), { name: 'AbortError' });

async function transfer<Answer extends { status: number }>(
  url: string,
  { headers = {}, signal }: TransferOptions,
  start: (transfer: FileTransfer) => Promise<Answer>,
): Promise<Answer> {
  if (signal?.aborted) throw abortError();

  transfersBegun += 1;
  const id = transfersBegun;
  const answer = await new Promise<Answer>((resolve, reject) => {
    function giveUp() {
      NativeFiles.cancelTransfer(id);
      reject(abortError());
    }
    signal?.addEventListener('abort', giveUp);
    start({ id, url, headers })
      .finally(() => signal?.removeEventListener('abort', giveUp))
      .then(resolve, reject);
  });

  const { status } = answer;
  if (status >= 200 && status < 300) return answer;
  // The message doesn't contain the address, which may include a signature.
  throw new FileTransferError(`The host answered ${status}.`, status);
}

/** Downloads a file. Afterwards the path has the whole new file, or the old one if it failed. */
export async function downloadFile(
  url: string,
  path: string,
  options: TransferOptions = {},
): Promise<void> {
  await writeWhole(path, async (spare) => {
    async function start(request: FileTransfer) {
      const answer = await NativeFiles.download(spare, request);
      // If the download ended just before it could be canceled, its file is removed, as nobody
      // needs it.
      if (options.signal?.aborted) await NativeFiles.remove(spare);
      return answer;
    }
    const { status, announcedSize } = await transfer(url, options, start);
    const size = (await NativeFiles.find(spare))?.size ?? 0;
    if (announcedSize === null || size === announcedSize) return;
    throw new FileTransferError(`Only ${size} of ${announcedSize} bytes have come.`, status);
  });
}

/** Sends a file as a request's body, without reading it into memory. */
export async function uploadFile(path: string, url: string, options: UploadOptions): Promise<void> {
  const { method } = options;
  await transfer(url, options, (request) =>
    NativeFiles.upload(toPath(path), { ...request, method }),
  );
}
