import { deleteFile, listFiles, openDirectory } from '#native/files';
import { createPersonDirectory, createPersonMemory } from '#platform/authentication';

/** The directories of a person's files. Other people's pages don't look there. */
export interface Places {
  /** The name to use with `openDirectory`. */
  name: string;
  /** The directory for files of stored scans. */
  kept: string;
  /** The directory for captures whose result isn't stored yet. Each has its own. */
  pending: string;
}

const opened = createPersonMemory<{ opening?: Promise<Places> }>(() => ({}));

/** Whether the file is left from an interrupted download. */
export const isPart = ({ name }: { name: string }): boolean => name.endsWith('.part');

const findDirectory = createPersonDirectory('bodyScans');

async function open(): Promise<Places> {
  const name = await findDirectory();

  const places = {
    name,
    kept: await openDirectory(`${name}/kept`),
    pending: await openDirectory(`${name}/pending`),
  };
  const parts = (await listFiles(places.kept)).filter(isPart);
  await Promise.all(parts.map((part) => deleteFile(`${places.kept}/${part.name}`)));
  return places;
}

/** Opens the directories only once, since downloads may be running later on. */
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

/** Deletes the directories with all files of the current person. */
export async function deletePlaces(): Promise<void> {
  const { name } = await openPlaces();
  await deleteFile(await openDirectory(name));
  opened.clear();
}
