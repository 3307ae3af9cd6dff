import type { NativeModules } from './Device';

export interface BlobData {
  blobId: string;
  offset: number;
  size: number;
  type?: string;
}

interface BlobPart {
  type: 'string' | 'blob';
  data: string & BlobData;
}

/** Bytes that stay on the native side. The application holds only their names. */
export interface Blobs {
  keep(bytes: Buffer, type?: string): BlobData;
  read(data: BlobData): Buffer;
  modules: NativeModules;
}

export function createBlobs(): Blobs {
  const kept = new Map<string, Buffer>();
  let count = 0;

  function keep(bytes: Buffer, type = ''): BlobData {
    count += 1;
    const blobId = `native-blob-${count}`;
    kept.set(blobId, bytes);
    return { blobId, offset: 0, size: bytes.length, type };
  }

  function read({ blobId, offset, size }: BlobData): Buffer {
    const bytes = kept.get(blobId);
    if (!bytes) throw new Error(`There is no blob "${blobId}".`);
    return bytes.subarray(offset, offset + size);
  }

  const toBytes = ({ type, data }: BlobPart) => (type === 'blob' ? read(data) : Buffer.from(data));

  return {
    keep,
    read,
    modules: {
      BlobModule: {
        getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
        addNetworkingHandler() {},
        createFromParts: (parts: BlobPart[], id: string) =>
          void kept.set(id, Buffer.concat(parts.map(toBytes))),
        release: (id: string) => void kept.delete(id),
      },
      FileReaderModule: {
        readAsText: async (data: BlobData) => read(data).toString('utf8'),
        readAsDataURL: async (data: BlobData) =>
          `data:${data.type || 'application/octet-stream'};base64,${read(data).toString('base64')}`,
      },
    },
  };
}
