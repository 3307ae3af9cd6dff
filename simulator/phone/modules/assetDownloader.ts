import type { AssetDownloaderModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { cancelTransfer, download } from './files/files';
import {
  AIW_CACHES,
  cut,
  entryAt,
  fileAt,
  makeDirectory,
  removeEntry,
  type StoredFile,
  storeFile,
} from './files/fileStore';

/** How a download is silently damaged: only half of the file comes, or its beginning is another. */
type Damage = 'cut off' | 'altered';

const damages = simulatedState<readonly { damage: Damage; name: string }[]>(
  'phone.downloads.damages',
  () => [],
  { fleeting: true },
);
const announced = simulatedState<Readonly<Record<string, number | null>>>(
  'phone.downloads.announced',
  () => ({}),
  { fleeting: true },
);
const underWay = simulatedState<readonly number[]>('phone.downloads.underWay', () => [], {
  fleeting: true,
});

/** The latest id. The application's own transfers count upwards, so these count down. */
let lastId = 0;

const pathOf = (directory: string, name: string) => `${AIW_CACHES}/${directory}/${name}`;

function takeDamage(url: string): Damage | undefined {
  const found = damages.get().find(({ name }) => url.includes(name));
  damages.update((all) => all.filter((one) => one !== found));
  return found?.damage;
}

/** Drops a film's content. Size and name are enough, as for films of the camera. */
function withoutFilm(file: StoredFile, url: string): StoredFile {
  const shows = decodeURIComponent(new URL(url).pathname.replace(/^.*\//, ''));
  return /\.(mp4|m4v|mov|webm)$/.test(shows) ? { size: file.size, shows } : file;
}

function damaged(file: StoredFile, damage: Damage | undefined): StoredFile {
  if (damage === 'cut off') return cut(file, Math.floor(file.size / 2));
  return damage && file.content ? { ...file, content: `AAAA${file.content.slice(4)}` } : file;
}

async function downloadAsset(directory: string, name: string, url: string) {
  const path = pathOf(directory, name);
  lastId -= 1;
  const id = lastId;
  underWay.update((all) => [...all, id]);
  makeDirectory(`${AIW_CACHES}/${directory}`);
  try {
    const { status, announcedSize } = await download(path, { id, url, headers: {} });
    if (status < 200 || status > 299) throw nativeError(`HTTP_${status}`);
    announced.update((all) => ({ ...all, [path]: announcedSize }));
    storeFile(path, damaged(withoutFilm(fileAt(path), url), takeDamage(url)));
    return path;
  } finally {
    underWay.update((all) => all.filter((one) => one !== id));
  }
}

simulateModule<AssetDownloaderModule>(
  'AssetDownloaderNative',
  {
    downloadAsset,
    getAnnouncedSize: async (directory, name) => announced.get()[pathOf(directory, name)] ?? null,
    assetExist: async (directory, name) => Boolean(entryAt(pathOf(directory, name))),
    async assetLocation(directory, name) {
      const path = pathOf(directory, name);
      return entryAt(path) ? path : null;
    },
    deleteAsset: async (directory, name) => removeEntry(pathOf(directory, name)),
    async cancelActiveAssetDownloads() {
      for (const id of underWay.get()) cancelTransfer(id);
    },
  },
  {
    subjectOf: (directory) => (typeof directory === 'string' ? directory : undefined),
    extras: ['getAnnouncedSize'],
  },
);

export const downloads = {
  /** Damages the next download whose address contains that text. Each call adds one. */
  damageNext: (damage: Damage, name = '') => damages.update((all) => [...all, { damage, name }]),
  countUnderWay: () => underWay.get().length,
};
