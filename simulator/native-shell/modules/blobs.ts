/*
 * Stores bytes in a map under an id, and gives out small descriptions that name a range of them.
 * Native code adds bytes with `keep`, and the application builds blobs from parts under ids of its
 * own choice. Both kinds share one map, so `read` and the file reader treat them alike. Bytes stay
 * there until `release` is called with their id.
 */
import { fromUint8Array } from 'js-base64';

import type { NativeModules } from './Device';

/**
 * A range within stored bytes. Several of these may share a `blobId` with different offsets, as
 * slices do.
 */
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
  keep(bytes: Uint8Array, type?: string): BlobData;
  read(data: BlobData): Uint8Array;
  modules: NativeModules;
}

export function createBlobs(): Blobs {
  const kept = new Map<string, Uint8Array>();
  let count = 0;

  function keep(bytes: Uint8Array, type = ''): BlobData {
    count += 1;
    const blobId = `native-blob-${count}`;
    kept.set(blobId, bytes);
    return { blobId, offset: 0, size: bytes.length, type };
  }

  function read({ blobId, offset, size }: BlobData): Uint8Array {
    const bytes = kept.get(blobId);
    if (!bytes) throw new Error(`There is no blob "${blobId}".`);
    // With offset 2 and size 3 this gives bytes 2 to 4. It is a view of the stored memory rather
    // than a copy, so writing to it would change the blob.
    return bytes.subarray(offset, offset + size);
  }

  const toBytes = ({ type, data }: BlobPart) =>
    type === 'blob' ? read(data) : new TextEncoder().encode(data);

  return {
    keep,
    read,
    modules: {
      BlobModule: {
        getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
        addNetworkingHandler() {},
        // The parts are copied into a new array, so releasing a source blob later doesn't affect
        // this one.
        createFromParts: (parts: BlobPart[], id: string) =>
          void kept.set(id, new Uint8Array(parts.flatMap((part) => [...toBytes(part)]))),
        // This drops the bytes for all slices with that id, and reading one of them afterwards
        // throws.
        release: (id: string) => void kept.delete(id),
      },
      FileReaderModule: {
        readAsText: async (data: BlobData) => new TextDecoder().decode(read(data)),
        readAsDataURL: async (data: BlobData) =>
          `data:${data.type || 'application/octet-stream'};base64,${fromUint8Array(read(data))}`,
      },
    },
  };
}
