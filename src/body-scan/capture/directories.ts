import { deleteFile, listFiles, openDirectory } from '#native/files';

const ROOT = 'bodyScanCaptures';

/** This run's captures, by their sessions. */
const opened = new Set<string>();

/** Where the camera of one capture writes. Nothing stays there. */
export function openCaptureDirectory(sessionId: string): Promise<string> {
  opened.add(sessionId);
  return openDirectory(`${ROOT}/${sessionId}`);
}

/** Deletes the pictures and films of captures that a kill has ended. */
export async function deleteLeftCaptures(): Promise<void> {
  const root = await openDirectory(ROOT);
  const left = (await listFiles(root)).filter(({ name }) => !opened.has(name));
  await Promise.all(left.map(({ name }) => deleteFile(`${root}/${name}`)));
}
