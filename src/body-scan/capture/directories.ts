import { deleteFile, listFiles, openDirectory } from '#native/files';

const ROOT = 'bodyScanCaptures';

/** The captures of this run, by their sessions. */
const opened = new Set<string>();

/** Opens the directory in which the camera of one capture writes. Its files are only temporary. */
export function openCaptureDirectory(sessionId: string): Promise<string> {
  opened.add(sessionId);
  return openDirectory(`${ROOT}/${sessionId}`);
}

/** Deletes the pictures and films of captures that were killed. */
export async function deleteLeftCaptures(): Promise<void> {
  const root = await openDirectory(ROOT);
  const left = (await listFiles(root)).filter(({ name }) => !opened.has(name));
  await Promise.all(left.map(({ name }) => deleteFile(`${root}/${name}`)));
}
