/*
 * Simulates a camera that records into stored files and can play a film in place of the room.
 * Showing the first view opens it and hiding the last closes it; in between, the camera reports
 * time and loss through the owner object, which saves or ends the recording. All of this meets in
 * one recorder state. A recording that ends by itself stays there with its reason until the
 * application stops it, which is how the failure reaches the caller.
 */
import { toUint8Array } from 'js-base64';

import type { CameraManagerEvents, CameraManagerModule, CameraViewsModule } from '#native';
import { findClip } from '#simulator/cloud';
import { simulatedState, subscribeToSimulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { appState } from '../modules/appState';
import { fileAt, freeSpace, fromBytes, makeDirectory, storeFile } from '../modules/files/fileStore';
import { platform } from '../modules/platform';
import bodyFrames from './bodyFrames.json';
import * as camera from './camera';
import { forgetCameraEvents, tellCameraEvent } from './cameraEvents';
import { showFilm } from './scene';

/**
 * The length of a clip. iOS cuts a recording into clips, other phones write one file that grows.
 */
const CLIP_MS = 3000;
/**
 * The single file is stored again, at its full length so far, once at least this much time has
 * passed since the last save.
 */
const GROWTH_MS = 1000;
const BYTES_PER_SECOND = 250_000;
const FRAMES_PER_SECOND = 30;
const PICTURE = { width: 480, height: 640 };

interface Recording {
  directory: string;
  /** The recording's file. Null for a recording in clips. */
  file: string | null;
  since: number;
  /**
   * For a recording in clips, this is also where the next clip starts.
   */
  savedAt: number;
  /**
   * The next clip's number is one more than this, so clips count from 1.
   */
  timesSaved: number;
  /** Why the recording has ended by itself, if so. */
  endedBy?: string;
}

interface Recorder {
  /** The application's open camera views. */
  views: readonly string[];
  /**
   * Tells a failed opening from a later loss, and lets an opening notice that it was called off
   * while it waited.
   */
  isOpening: boolean;
  /**
   * Frame numbers count from here. It also identifies the opening, so that timers left from an
   * earlier one can be ignored.
   */
  onSince: number;
  /** Whether the application is in the background. It gets the camera again when it's back. */
  isInterrupted: boolean;
  /** The clip that every film shows. */
  sees: string;
  recording: Recording | null;
}

const recorder = simulatedState<Recorder>(
  'phone.recorder',
  () => ({
    views: [],
    isOpening: false,
    onSince: 0,
    isInterrupted: false,
    sees: 'exercise',
    recording: null,
  }),
  { fleeting: true },
);

const change = (part: Partial<Recorder>) => recorder.update((before) => ({ ...before, ...part }));

const isIos = () => platform.current().name === 'ios';

const owner: camera.CameraOwner = {
  name: 'RecordingCamera',
  // A save that fails, for instance on a full phone, ends the recording instead of throwing into
  // the camera. The application learns of it when it stops.
  see(_, now) {
    const { recording } = recorder.get();
    if (!recording || recording.endedBy) return;
    if (now - recording.savedAt < (recording.file ? GROWTH_MS : CLIP_MS)) return;
    try {
      save(recording, now);
    } catch (error) {
      endRecording(codeOf(error));
    }
  },
  // Only a loss with the reason CLOSED is marked for reopening. A loss for another reason during
  // opening is reported as an initialization error, which is why isOpening is read before it is
  // cleared.
  lose(reason) {
    if (recorder.get().isOpening && reason !== 'CLOSED') {
      tellCameraEvent('cameraModuleInitializationError', { message: reason });
    }
    change({ isInterrupted: reason === 'CLOSED', isOpening: false });
    endRecording(reason);
  },
};

/**
 * Wrapping in an object lets any thrown value be read. One without a code gives the text
 * "undefined".
 */
const codeOf = (error: unknown) => String(Reflect.get(Object(error), 'code'));

/**
 * The first reason is kept: closing the camera after a full phone doesn't replace ENOSPC. The
 * recording is read afresh because a failing save has already updated it.
 */
function endRecording(endedBy: string) {
  const { recording } = recorder.get();
  if (recording && !recording.endedBy) change({ recording: { ...recording, endedBy } });
  camera.setRecording(owner, false);
}

const outputOf = ({ directory, file }: Recording) => file ?? directory;

/**
 * The name carries the content and the length: 2960 ms of "exercise" become 740,000 bytes shown as
 * "exercise-3s.mp4". An empty film still counts as 0.1 s.
 */
function storeFilm(path: string, ms: number) {
  const seconds = Math.max(0.1, Math.round(ms / 100) / 10);
  const size = Math.round((ms / 1000) * BYTES_PER_SECOND);
  storeFile(path, { size, shows: `${recorder.get().sees}-${seconds}s.mp4` });
}

/**
 * A single file is rewritten with everything since the start, while a clip holds only the time
 * since the last save. At 7 s, after saves at 3 s and 6 s, that is 7 s against 1 s.
 */
function save(recording: Recording, now: number, isLast = false) {
  const { directory, file, since, savedAt } = recording;
  const index = recording.timesSaved + 1;
  change({ recording: { ...recording, savedAt: now, timesSaved: index } });
  if (file) {
    storeFilm(file, now - since);
    return;
  }
  const chunkOutputPath = `${directory}/${index}.mp4`;
  storeFilm(chunkOutputPath, now - savedAt);
  emit('miniClip', { outputDirectory: directory, chunkOutputPath, index, isLast });
}

/**
 * The interruption mark is cleared before waiting, so that the state subscription below doesn't
 * open the camera again. After the wait, the camera may have been closed or lost, and then nothing
 * is announced.
 */
async function turnOn() {
  change({ isInterrupted: false, isOpening: true, onSince: Date.now() });
  await camera.openCamera(owner);
  if (!isOn() || !recorder.get().isOpening) return;
  change({ isOpening: false });
  tellCameraEvent('cameraModuleInitialized', null);
}

function turnOff() {
  forgetCameraEvents();
  change({ isInterrupted: false, isOpening: false });
  endRecording('CLOSED');
  camera.closeCamera(owner);
}

const isOn = () => camera.hasCamera(owner) && camera.cameraControls.status() !== 'opening';

function requireCamera() {
  if (!isOn()) throw nativeError('CAMERA_OFF');
}

/**
 * A film of 8 s played twice reports its ends at 8 s and 16 s. Reports due after the camera was
 * closed or reopened are dropped.
 */
function playFilm(videoPath: string, ms: number, times: number) {
  showFilm(ms * times);
  const { onSince } = recorder.get();
  for (let iteration = 1; iteration <= times; iteration += 1) {
    setTimeout(() => {
      if (!isOn() || recorder.get().onSince !== onSince) return;
      tellCameraEvent('cameraSimuVideoFinishedReading', { videoPath, iteration });
    }, ms * iteration);
  }
}

const manager: CameraManagerModule = {
  isCameraInitialized: async () => isOn(),
  async prepareForRecordVideo() {
    if (isIos()) throw nativeError('UNSUPPORTED');
    requireCamera();
  },
  async startRecordVideo(directory, wantedName) {
    requireCamera();
    if (camera.cameraControls.status() === 'recording') throw nativeError('RECORDING');
    if (freeSpace() < BYTES_PER_SECOND) throw nativeError('ENOSPC');

    makeDirectory(directory);
    const now = Date.now();
    // Without a wanted name, iOS records in clips and other phones into recording.mp4. A wanted
    // name gives a single file on either.
    const fileName = wantedName ?? (isIos() ? null : 'recording.mp4');
    const file = fileName === null ? null : `${directory}/${fileName}`;
    // The single file exists, empty, from the start. Clips appear only as they are saved.
    if (file) storeFilm(file, 0);
    change({ recording: { directory, file, since: now, savedAt: now, timesSaved: 0 } });
    camera.setRecording(owner, true);
  },
  isCameraRecording: async () =>
    camera.hasCamera(owner) && camera.cameraControls.status() === 'recording',
  async getOutputUrl() {
    const { recording } = recorder.get();
    return recording && outputOf(recording);
  },
  getSupportedStreamingType: async () => 'optimized',
  async stopRecordVideo() {
    const { recording } = recorder.get();
    if (!recording) throw nativeError('NOT_RECORDING');
    try {
      if (recording.endedBy) throw nativeError(recording.endedBy);
      save(recording, Date.now(), true);
      return outputOf(recording);
    } finally {
      // This also runs when the recording had ended early or the last save fails, so a new
      // recording can start afterwards.
      change({ recording: null });
      camera.setRecording(owner, false);
    }
  },
  async startStreamingSimuFrames(address, times) {
    requireCamera();
    const path = address.replace(/^file:\/\//, '');
    const { shows = path } = fileAt(path);
    // Strips folders, length and extension, so "/films/exercise-3.5s.mp4" becomes "exercise".
    // Recording a played film thus doesn't pile up lengths in the name.
    change({ sees: shows.replace(/^.*\/|(-[\d.]+s)?\.\w+$/g, '') });
    playFilm(path, findClip(shows).seconds * 1000, times);
  },
  getCameraMetadata: async () => ({
    position: 'front',
    ...PICTURE,
    framesPerSecond: FRAMES_PER_SECOND,
  }),
  async getCameraFrameInfo() {
    requireCamera();
    const timestamp = Date.now();
    const seconds = (timestamp - recorder.get().onSince) / 1000;
    return { ...PICTURE, timestamp, index: Math.floor(seconds * FRAMES_PER_SECOND) };
  },
  async saveCameraFrame(path) {
    requireCamera();
    storeFile(path, fromBytes(toUint8Array(bodyFrames.frontImage)));
  },
  stopModule: async () => turnOff(),
};

const subjectOf = (path: unknown) => (typeof path === 'string' ? path : undefined);

simulateModule<CameraManagerModule>('CameraManager', manager, {
  subjectOf,
  isPresent: () => !isIos(),
});
/**
 * Both module names share one manager and one state, but clips are announced under this name
 * alone.
 */
const { emit } = simulateModule<CameraManagerModule, CameraManagerEvents>(
  'ZNCameraManager',
  manager,
  { subjectOf },
);

simulateModule<CameraViewsModule>(
  'CameraViews',
  {
    show(viewId) {
      change({ views: [...recorder.get().views, viewId] });
      // A further view shares the camera that the first one opened.
      if (!camera.hasCamera(owner)) void turnOn();
    },
    hide(viewId) {
      const views = recorder.get().views.filter((one) => one !== viewId);
      change({ views });
      if (views.length === 0) turnOff();
    },
  },
  { takesNoSteps: true },
);

// Brings the camera back once the application leaves the background. Stopping the module or hiding
// the last view clears the mark and so prevents this.
subscribeToSimulatedState(() => {
  if (recorder.get().isInterrupted && appState.current() !== 'background') void turnOn();
});

onKill(() => change({ views: [], isInterrupted: false, recording: null }));
