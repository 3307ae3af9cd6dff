import { deleteFile, listFiles, openDirectory } from '#native/files';
import { Authentication, createPersonMemory } from '#platform/authentication';

/** Where a person's files lie. Nobody else's pages look there. */
export interface Places {
  /** For `openDirectory`. */
  name: string;
  /** The files of stored scans. Without a backup they are the only copy, so a sign-out leaves them. */
  kept: string;
  /** A directory for each capture whose result isn't stored yet. */
  pending: string;
}

const opened = createPersonMemory<{ opening?: Promise<Places> }>(() => ({}));

/** An id comes from the service, and a file's name may hold neither "/" nor "%". */
export const toFileName = (id: string): string =>
  encodeURIComponent(id)
    .replaceAll('%', '=')
    .replace(/^\.|\.(?=part$)/g, '=2E');

export const fromFileName = (name: string): string => decodeURIComponent(name.replaceAll('=', '%'));

/** What an interrupted download has left. */
export const isPart = ({ name }: { name: string }): boolean => name.endsWith('.part');

const nameFor = (personId: string) => `bodyScans/${toFileName(personId)}`;

async function open(): Promise<Places> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) throw new Error('Nobody is signed in who could have scans.');
  const name = nameFor(personId);
  const kept = await openDirectory(`${name}/kept`);
  const pending = await openDirectory(`${name}/pending`);
  const parts = (await listFiles(kept)).filter(isPart);
  await Promise.all(parts.map((part) => deleteFile(`${kept}/${part.name}`)));
  return { name, kept, pending };
}

/** Opens them once, since parts of a download may be under way later on. */
export function openPlaces(): Promise<Places> {
  const held = opened.get();
  held.opening ??= opened
    .load(open, (_, value) => value)
    .catch((error: unknown) => {
      delete held.opening;
      throw error;
    });
  return held.opening;
}

/** With all files of the current person. */
export async function deletePlaces(): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  if (personId) await deleteFile(await openDirectory(nameFor(personId)));
  opened.clear();
}
