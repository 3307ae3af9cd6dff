import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

// The cameras that film exercises, with the views of `#native/recording-camera`.

/** How a recording is written. An "optimized" file can already be sent meanwhile. */
export type CameraStreamingType = 'optimized' | 'plain';

export interface CameraMetadata {
  position: 'front' | 'back';
  /** The recordings' width in pixels. The height is too. */
  width: number;
  height: number;
  framesPerSecond: number;
}

/** Describes the latest picture that the camera has taken. */
export interface CameraFrameInfo {
  width: number;
  height: number;
  /** When the picture was taken, in milliseconds. */
  timestamp: number;
  /** How many pictures were taken before it since the camera was turned on. */
  index: number;
}

/**
 * Controls the camera. It's on while one of its views is shown, until `stopModule`. In the
 * background the phone turns it off, and on again afterwards.
 */
export interface CameraManagerModule {
  /** Whether the camera is on. */
  isCameraInitialized(): Promise<boolean>;
  /** On Android, prepares the recordings that follow, so that they start without a delay. */
  prepareForRecordVideo(): Promise<void>;
  /**
   * Starts to record, and creates the directory. It rejects when the camera is off or recording
   * already, or the phone is full. With a file name, the recording is a single file with that name,
   * even on iOS. Null lets the phone decide.
   */
  startRecordVideo(outputDirectory: string, fileName: string | null): Promise<void>;
  isCameraRecording(): Promise<boolean>;
  /**
   * The file that is being recorded. On iOS it's the directory of its clips. Null between
   * recordings.
   */
  getOutputUrl(): Promise<string | null>;
  getSupportedStreamingType(): Promise<CameraStreamingType>;
  /**
   * Stops recording, and returns the same path as `getOutputUrl`. It rejects when nothing is being
   * recorded, or when the recording has ended by itself. The code is then "ENOSPC" for a full
   * phone, "CLOSED" for the background, or the shell's own. Everything that was filmed until then
   * is in the directory.
   */
  stopRecordVideo(): Promise<string>;
  /**
   * Shows a stored film to the camera instead of the room, this number of times. Settles when it
   * has started.
   */
  startStreamingSimuFrames(address: string, times: number): Promise<void>;
  getCameraMetadata(): Promise<CameraMetadata>;
  /** Describes the latest picture. This and `saveCameraFrame` reject when the camera is off. */
  getCameraFrameInfo(): Promise<CameraFrameInfo>;
  /** Writes the latest picture as a JPEG, for developers. */
  saveCameraFrame(path: string): Promise<void>;
  /** Turns the camera off, until another of its views is shown. */
  stopModule(): Promise<void>;
}

/** The camera for movement assessments. Each system has a different name for it. */
export const CameraManager = nativeModule<CameraManagerModule>('CameraManager', 'ZNCameraManager');

/** The camera for workouts. It has the same name on both systems. */
export const ZNCameraManager = nativeModule<CameraManagerModule>('ZNCameraManager');

const MiniClip = v.object({
  /** The directory that was passed to `startRecordVideo`. */
  outputDirectory: v.string(),
  /** The clip's file in that directory. */
  chunkOutputPath: v.string(),
  /** The clip's number, from 1. */
  index: v.number(),
  /** Whether this is the recording's last clip. */
  isLast: v.boolean(),
});

export type MiniClipReport = v.InferOutput<typeof MiniClip>;

export interface CameraManagerEvents {
  miniClip: MiniClipReport;
}

/** On iOS, reports each clip of a few seconds as soon as its file is complete. */
export const onMiniClip = nativeEvent<MiniClipReport>('ZNCameraManager', 'miniClip', MiniClip);

/**
 * The camera's views, for the drawn form of `#native/recording-camera`. On a phone, the views do
 * this themselves.
 */
export interface CameraViewsModule {
  show(viewId: string): void;
  hide(viewId: string): void;
}

export const CameraViews = nativeModule<CameraViewsModule>('CameraViews');
