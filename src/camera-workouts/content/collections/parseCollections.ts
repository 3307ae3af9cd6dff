/*
 * Turns raw catalog content into typed clips and sounds. The schemas decide, field by field,
 * whether an unusable value drops the entry or is replaced by a default. Clips then get a
 * descriptive name and the angles at which they start and end. Content that can't be read as a
 * collection throws a CollectionError.
 */
import * as v from 'valibot';

import { ComponentTag } from '#camera-workouts/base';
import type { CatalogSound, CatalogVideo } from '#camera-workouts/slice';
import {
  AiwLogger,
  ALL_VIDEO_ANGLES,
  ExerciseTypeId,
  VideoType,
  WorkoutVideoType,
  type VideoAngle,
} from '#camera-workouts/vocabulary';
import { createCustomError, ifReadable, readableItemsOf } from '#platform/utilities';

import { ANY_INSTRUCTOR } from './workoutClips';

const CollectionError = createCustomError('CollectionError');

/**
 * There is no fallback here: without an id no address can be found, so the entry is left out.
 */
const MediaId = v.pipe(v.string(), v.nonEmpty());
const Text = v.fallback(v.string(), '');
const TextOrNull = v.fallback(v.nullable(v.string()), null);
/**
 * Numbers stay numbers, so 2 and '2' remain different values until a reader converts them with
 * String.
 */
const Name = v.fallback(v.union([v.string(), v.number()]), '');
/**
 * An entry without a trainer is kept for every workout, as the filters accept this value beside
 * the trainer's name.
 */
const Instructor = v.fallback(v.string(), ANY_INSTRUCTOR);
/**
 * It also stands in for an unreadable angle. ANGLES has a key with the same text, so that case
 * gives A without an error in the log.
 */
const NO_EXERCISE = 'not_defined';

/**
 * Three fields have no default: videoMediaId, exerciseTypeId and videoType. An exercise or type
 * that the enums don't know therefore drops the clip, whereas a sound accepts any text as its
 * exercise.
 */
const VideoEntry = v.object({
  actualName: TextOrNull,
  videoMediaId: MediaId,
  videoM3UMediaId: TextOrNull,
  videoFirstFrameMediaId: Text,
  videoLastFrameMediaId: ifReadable(v.string()),
  exerciseTypeId: v.enum(ExerciseTypeId),
  instructor: Instructor,
  videoType: v.union([v.enum(VideoType), v.enum(WorkoutVideoType)]),
  identifier: Name,
  variation: Name,
  angle: v.fallback(v.string(), NO_EXERCISE),
  emptyRepsTimestamps: v.fallback(v.array(v.number()), []),
});

/** A sound in the collection. Music has no exercise, which entries express in different ways. */
const SoundEntry = v.object({
  audioFamily: v.string(),
  audioType: v.string(),
  exerciseTypeId: v.fallback(v.string(), NO_EXERCISE),
  filename: Text,
  instructor: Instructor,
  mediaId: MediaId,
  nextExTypeId: v.fallback(v.string(), NO_EXERCISE),
});

const Videos = readableItemsOf('clips', VideoEntry);
/** The sounds. A workout also works without any. */
const Sounds = v.pipe(v.array(v.unknown()), v.fallback(readableItemsOf('sounds', SoundEntry), []));

const log = AiwLogger.withTag(ComponentTag.VideoCollectionParser);

/**
 * Keeps the entries that can be read. The catalog may be newer than the application, and have
 * others.
 */
function parseEntries<Entry>(entries: v.GenericSchema<unknown, Entry[]>, content: unknown) {
  const parsed = v.safeParse(entries, content);
  if (parsed.success) return parsed.output;
  throw new CollectionError("The collection can't be read");
}

/**
 * The keys are checked against VideoType, while the wider declared type allows a lookup with any
 * clip type. Types without a code give undefined.
 */
const MOTIVATION_CODES: Partial<Record<string, string>> = {
  motivation_no_errors: 'M1',
  motivation_later: 'M2',
  motivation_short: 'M3',
  motivation_errors: 'M4',
} satisfies Partial<Record<VideoType, string>>;

type NamedFields = Pick<
  CatalogVideo,
  'instructor' | 'videoType' | 'angle' | 'identifier' | 'variation' | 'exerciseTypeId'
>;

/** The name of a clip in logs and metrics. */
function videoDescriptiveName(video: NamedFields): string {
  const { instructor, videoType, angle, identifier, variation, exerciseTypeId } = video;
  const code = MOTIVATION_CODES[videoType];
  const type = code ? `${videoType}(${code})` : videoType;
  const title = String(identifier).slice(0, 30);
  return `${instructor}: ${type} (${angle}) ${title} [${variation}] ${exerciseTypeId}`;
}

/**
 * Single angles start and end the same. A pair such as CD starts at C and ends at D.
 */
const ANGLES = new Map<string, readonly [start: VideoAngle, end: VideoAngle]>([
  ...ALL_VIDEO_ANGLES.map((angle) => [angle, [angle, angle]] as const),
  ['AB', ['A', 'B']],
  ['CD', ['C', 'D']],
  ['not_defined', ['A', 'A']],
]);

function parseAngle(angle: string): readonly [start: VideoAngle, end: VideoAngle] {
  const known = ANGLES.get(angle);
  if (!known) log.error(`Unrecognized video angle: ${angle}`);
  return known ?? ['A', 'A'];
}

/** Reads a collection of clips. Throws if none can be read. */
export function parseVideoCollectionJs(content: unknown): CatalogVideo[] {
  return parseEntries(Videos, content).map((entry) => {
    // These two are taken out of the spread and added back only for the types that use them,
    // empty_reps and ftue. Spreading false adds no field.
    const { emptyRepsTimestamps, videoLastFrameMediaId, ...video } = entry;
    const [startAngle, endAngle] = parseAngle(video.angle);
    return {
      ...video,
      descriptiveName: videoDescriptiveName(video),
      startAngle,
      endAngle,
      ...(video.videoType === 'empty_reps' && { emptyRepsTimestamps }),
      ...(video.videoType === 'ftue' && videoLastFrameMediaId && { videoLastFrameMediaId }),
    };
  });
}

/** Reads a collection of sounds. Throws if none can be read. */
export const parseAudioCollectionJs = (content: unknown): CatalogSound[] =>
  parseEntries(Sounds, content);
