import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

// What films an exercise, through the views of `#native/recording-camera`.

/** "optimized" files can be sent while they grow. */
export type CameraStreamingType = 'optimized' | 'plain';

export interface CameraMetadata {
  position: 'front' | 'back';
  /** The recordings' size, in pixels. */
  width: number;
  height: number;
  framesPerSecond: number;
}

/** Tells of the latest picture that the camera has taken. */
export interface CameraFrameInfo {
  width: number;
  height: number;
  /** In milliseconds. */
  timestamp: number;
  /** How many pictures came before it since the camera is on. */
  index: number;
}

/**
 * The camera is on while one of its views is shown, until `stopModule`. In the background the phone
 * turns it off, and on again afterwards.
 */
export interface CameraManagerModule {
  /** Whether the camera is on. */
  isCameraInitialized(): Promise<boolean>;
  /** Android alone: the next recording begins without delay. */
  prepareForRecordVideo(): Promise<void>;
  /**
   * Makes the directory. It rejects when the camera is off, records already, or the phone is full.
   * With a file name, the recording is one file of that name on iOS, too. Null leaves it to the phone.
   */
  startRecordVideo(outputDirectory: string, fileName: string | null): Promise<void>;
  isCameraRecording(): Promise<boolean>;
  /** The file that is being recorded, on iOS the directory of its clips. Null between recordings. */
  getOutputUrl(): Promise<string | null>;
  getSupportedStreamingType(): Promise<CameraStreamingType>;
  /**
   * Answers what `getOutputUrl` did. It rejects when nothing is recorded, and when the recording has
   * ended by itself: the code is then "ENOSPC" for a full phone, "CLOSED" for the background, or the
   * shell's own. What was filmed until then lies in its directory.
   */
  stopRecordVideo(): Promise<string>;
  /** Has the camera see that stored film, so many times, in place of the room. Settles once it does. */
  startStreamingSimuFrames(address: string, times: number): Promise<void>;
  getCameraMetadata(): Promise<CameraMetadata>;
  /** It rejects when the camera is off, as `saveCameraFrame` does. */
  getCameraFrameInfo(): Promise<CameraFrameInfo>;
  /** For developers: writes that picture as a JPEG. */
  saveCameraFrame(path: string): Promise<void>;
  /** Turns the camera off, until another of its views is shown. */
  stopModule(): Promise<void>;
}

/** What films movement assessments. Each system has its own name for it. */
export const CameraManager = nativeModule<CameraManagerModule>('CameraManager', 'ZNCameraManager');

/** Camera workouts are filmed by the module of this name on both systems. */
export const ZNCameraManager = nativeModule<CameraManagerModule>('ZNCameraManager');

const MiniClip = v.object({
  /** As given to `startRecordVideo`. */
  outputDirectory: v.string(),
  /** The clip's file, in that directory. */
  chunkOutputPath: v.string(),
  /** From 1. */
  index: v.number(),
  /** Whether it ends its recording. */
  isLast: v.boolean(),
});

export type MiniClipReport = v.InferOutput<typeof MiniClip>;

export interface CameraManagerEvents {
  miniClip: MiniClipReport;
}

/** iOS alone: each clip of a few seconds, as soon as its file is whole. */
export const onMiniClip = nativeEvent<MiniClipReport>('ZNCameraManager', 'miniClip', MiniClip);

/** For the drawn form of `#native/recording-camera`: a phone's own view does this by itself. */
export interface CameraViewsModule {
  show(viewId: string): void;
  hide(viewId: string): void;
}

export const CameraViews = nativeModule<CameraViewsModule>('CameraViews');
