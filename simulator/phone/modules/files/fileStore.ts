import { fromUint8Array, toUint8Array } from 'js-base64';

import type { FileEntry } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../../bridge/nativeError';

export interface StoredFile {
  /** The file's size in bytes. */
  size: number;
  /** The content in Base64. Films of the camera have none, because a browser's storage is small. */
  content?: string;
  /** The name of the media host's clip that a film shows, if it isn't its own. */
  shows?: string;
}

export const DOCUMENTS = '/documents';
/** The directory of the phone's downloads for camera workouts. */
export const AIW_CACHES = `${DOCUMENTS}/aiw`;

const SPACE = 32_000_000_000;

/**
 * Files by their paths. Null is a directory. They outlast a kill and a reload. As a workout stores
 * hundreds of files, the record is changed in place, by `change` alone, instead of being replaced.
 */
const entries = simulatedState<Record<string, StoredFile | null>>('phone.files', () => ({
  [DOCUMENTS]: null,
}));
const space = simulatedState('phone.files.space', () => SPACE);

const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));
function isWithin(directory: string) {
  const beginning = `${directory}/`;
  return (path: string) => path === directory || path.startsWith(beginning);
}

function change(apply: (all: Record<string, StoredFile | null>) => void) {
  const all = entries.get();
  apply(all);
  entries.set(all);
}

export const fromBytes = (bytes: Uint8Array): StoredFile => ({
  size: bytes.length,
  content: fromUint8Array(bytes),
});

export function entryAt(path: string): StoredFile | null | undefined {
  return Object.hasOwn(entries.get(), path) ? entries.get()[path] : undefined;
}

export function fileAt(path: string): StoredFile {
  const entry = entryAt(path);
  if (!entry) throw nativeError('ENOENT');
  return entry;
}

/** All files in a directory, with those in its subdirectories. */
export function filesIn(directory: string): [path: string, file: StoredFile][] {
  const isInside = isWithin(directory);
  return Object.entries(entries.get()).flatMap(([path, file]) =>
    file && isInside(path) ? [[path, file]] : [],
  );
}

export function freeSpace(): number {
  let taken = 0;
  for (const file of Object.values(entries.get())) taken += file?.size ?? 0;
  return Math.max(0, space.get() - taken);
}

/** Sets the free space. Deleting files adds to it. */
export function setFreeSpace(bytes: number): void {
  space.update((before) => before - freeSpace() + bytes);
}

/** The paths of a file and its directories. Refuses a path that leads through a file. */
const pathsFrom = (path: string): readonly string[] =>
  entryAt(path) ? [path] : Object.keys(entries.get()).filter(isWithin(path));

export function removeEntry(path: string): void {
  if (entryAt(path) === undefined) return;
  change((all) => {
    for (const gone of pathsFrom(path)) delete all[gone];
  });
}

export function cut({ content, ...file }: StoredFile, size: number): StoredFile {
  if (content === undefined) return { ...file, size };
  return fromBytes(toUint8Array(content).slice(0, size));
}

/** Stores a file. A full phone keeps only its beginning, and rejects. */
export function storeFile(path: string, file: StoredFile): void {
  if (entryAt(parentOf(path)) !== null || entryAt(path) === null) throw nativeError('ENOENT');

  const replaced = entryAt(path)?.size ?? 0;
  const room = file.size <= replaced ? replaced : replaced + freeSpace();
  const hasRoom = file.size <= room;
  change((all) => void (all[path] = hasRoom ? file : cut(file, room)));
  if (!hasRoom) throw nativeError('ENOSPC');
}

export function makeDirectory(path: string): void {
  if (!isWithin(DOCUMENTS)(path)) throw nativeError('EACCES');
  const names = path.split('/').slice(1);
  const paths = names.map((_, index) => `/${names.slice(0, index + 1).join('/')}`);
  if (paths.some((one) => entryAt(one))) throw nativeError('ENOTDIR');
  if (entryAt(path) === null) return;
  change((all) => {
    for (const one of paths) all[one] = null;
  });
}

export function moveEntry(from: string, to: string): void {
  if (entryAt(from) === undefined || entryAt(parentOf(to)) !== null) throw nativeError('ENOENT');
  if (from === to) return;

  removeEntry(to);
  change((all) => {
    for (const path of pathsFrom(from)) {
      all[to + path.slice(from.length)] = all[path] ?? null;
      delete all[path];
    }
  });
}

export function listDirectory(directory: string): FileEntry[] {
  return Object.entries(entries.get())
    .filter(([path]) => parentOf(path) === directory)
    .map(([path, file]) => ({
      name: path.slice(directory.length + 1),
      size: file?.size ?? 0,
      isDirectory: !file,
    }));
}
