import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

import {
  localAudioCollection,
  localVideoCollection,
  testVideoCollection,
  waiVideoAssets,
} from '#camera-workouts/samples';
import { keepPromised, type Promised, unpromised } from '#simulator/promises';
import { simulatedState } from '#simulator/state';
import { createZip } from '#simulator/zip';

export const WORKOUT_ARTIFACT_TYPE = 'orvel-wai';

/**
 * What can be wrong with an artifact: its checksum isn't the announced one, it isn't JSON, or there
 * is no file.
 */
const artifactTroubles = ['wrong checksum', 'not JSON', 'missing'] as const;

type ArtifactTrouble = (typeof artifactTroubles)[number];

/** The models that the phone runs. Each exists for both systems, such as "rep-count-ios". */
const workoutModels = [
  'pose-on-edge',
  'rep-count',
  'form-good-morning',
  'form-kneeling-pushup',
  'form-plank-to-down-dog',
  'form-pushups',
  'form-reverse-lunge',
  'form-side-lunge',
  'form-squat-thrust',
  'form-squats',
  'form-up-leg-alter',
  'form-plank-ankle-taps',
  'form-t-push-up',
  'form-jump-squat',
  'form-reverse-lunge-rotat',
  'form-single-leg-dl',
];

const CLIP = {
  actualName: true,
  videoMediaId: true,
  videoM3UMediaId: true,
  videoFirstFrameMediaId: true,
  videoLastFrameMediaId: true,
  exerciseTypeId: true,
  instructor: true,
  videoType: true,
  identifier: true,
  variation: true,
  angle: true,
  emptyRepsTimestamps: true,
} as const;

interface Collection {
  content: (build: string) => unknown;
  /** The fields that every entry of the collection is sure to have. */
  promised: Promised;
  /** The file's name in its archive. Without one it comes as it is. */
  nameInArchive?: (build: string) => string;
}

const COLLECTIONS: Partial<Record<string, Collection>> = {
  'wai-video-collection': {
    content: (build) => (build === 'Test' ? testVideoCollection : localVideoCollection),
    promised: [CLIP],
    nameInArchive: (build) => (build === 'Test' ? 'test_video_collection' : 'waiVideoCollection'),
  },
  'wai-video-assets': {
    content: () => waiVideoAssets,
    promised: true,
    nameInArchive: () => 'waiVideoAssets',
  },
  'wai-audio-collection': {
    content: () => localAudioCollection,
    promised: [
      { audioFamily: true, audioType: true, filename: true, instructor: true, mediaId: true },
    ],
  },
};

const troubles = simulatedState<Readonly<Record<string, ArtifactTrouble | undefined>>>(
  'cloud.artifacts.troubles',
  () => ({}),
);
/** How many newer files each key has had. */
const renewals = simulatedState<Readonly<Partial<Record<string, number>>>>(
  'cloud.artifacts.renewals',
  () => ({}),
);

/**
 * Artifacts by their keys. A model's key ends with its system. A trouble with "rep-count" affects
 * both systems.
 */
export const simulatedArtifacts = {
  artifactTroubles,
  keys: [...Object.keys(COLLECTIONS), ...workoutModels],
  troubleOf: (key: string) => troubles.get()[key],
  /** Sets what is wrong with an artifact. Without a trouble, all is well again. */
  setTrouble: (key: string, trouble?: ArtifactTrouble) =>
    troubles.update((all) => ({ ...all, [key]: trouble })),
  /** Publishes the same content with another identifier and another checksum. */
  publishNewVersion: (key: string) =>
    renewals.update((all) => ({ ...all, [key]: (all[key] ?? 0) + 1 })),
};

const withoutSystem = (key: string) => key.replace(/-(ios|android)$/, '');

function createFile(key: string, variant: string, renewal: number, isJson: boolean) {
  const collection = COLLECTIONS[key];
  const content = collection
    ? keepPromised(collection.content(variant), collection.promised)
    : { model: key, version: variant };
  const text = isJson ? JSON.stringify(content) : '<html>Please sign in to this network.</html>';
  const bytes = new TextEncoder().encode(text + '\n'.repeat(renewal));
  const name = collection?.nameInArchive?.(variant);
  return name ? createZip([[`${name}.json`, bytes]]) : bytes;
}

interface WorkoutFile {
  bytes: Uint8Array<ArrayBuffer>;
  md5: string;
}

/** Files that were made once and are served from then on. */
const files = new Map<string, WorkoutFile>();

/** Makes the file for the path that `findWorkoutArtifact` tells. */
export function openWorkoutFile(key: string, variant: string, renewal: number): WorkoutFile {
  const isJson = simulatedArtifacts.troubleOf(withoutSystem(key)) !== 'not JSON';
  const id = [key, variant, renewal, isJson, unpromised.get()].join('/');
  const known = files.get(id);
  if (known) return known;

  const bytes = createFile(key, variant, renewal, isJson);
  const file = { bytes, md5: bytesToHex(md5(bytes)) };
  files.set(id, file);
  return file;
}

type Filters = Readonly<Partial<Record<'build' | 'os' | 'version', readonly string[]>>>;

/**
 * Finds the wanted variant: a collection has one for each build, and a model one for each version.
 */
function findVariant(key: string, { build = [], os = [], version = [] }: Filters) {
  if (COLLECTIONS[key]) return build[0] ?? 'any';
  const isPublished = workoutModels.includes(withoutSystem(key)) && key.endsWith(`-${os[0]}`);
  return isPublished ? version[0] : undefined;
}

/** The newest artifact that fits the filters. */
export function findWorkoutArtifact(key: string, filters: Filters) {
  const variant = findVariant(key, filters);
  const name = withoutSystem(key);
  const trouble = simulatedArtifacts.troubleOf(name);
  if (variant === undefined || trouble === 'missing') return undefined;

  const renewal = renewals.get()[name] ?? 0;
  const checksum = openWorkoutFile(key, variant, renewal).md5;
  return {
    path: [key, variant, renewal].map((part) => encodeURIComponent(part)).join('/'),
    arvexArtifactIdentifier: `${key}.${variant}.${renewal + 1}`,
    checksum: { md5: trouble === 'wrong checksum' ? bytesToHex(md5(new Uint8Array())) : checksum },
  };
}
