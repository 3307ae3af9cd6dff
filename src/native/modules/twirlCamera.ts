import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

// The events of the camera in `#native/twirl-view`, and how the drawn form of that view controls
// it.

export const twirlFeedbacks = [
  'searching',
  'poseFound',
  /** The phone's position is wrong, as the head or feet are cut off. */
  'phonePlacement',
  /** Something covers the lens. */
  'cameraOcclusion',
] as const;

export type TwirlFeedback = (typeof twirlFeedbacks)[number];

/**
 * Commands to the camera. The first two search for somebody in the starting pose, in the whole
 * picture or from head to knee, and start the film "preTwirl". If they are repeated, the search
 * starts again and the film continues: the feedback is then reported anew, even if it's the same.
 * The others turn the camera off, and the films arrive a little later.
 */
export type TwirlCommand =
  | 'startFullBodyDetection'
  | 'startHeadToKneeDetection'
  | 'stopPreTwirl'
  | 'stopTwirl';

/** The film's phase. "twirl" ends the first film and begins the turn. */
export type TwirlPhase = 'preTwirl' | 'twirl';

const Vector = v.tuple([v.number(), v.number(), v.number()]);

const CameraMetadata = v.object({
  iso: v.number(),
  aperture: v.number(),
  exposureDurationSeconds: v.number(),
  lowLightMode: v.boolean(),
  capture: v.object({
    avgRaw: v.object({ gamma: v.number(), beta: v.number(), alpha: v.number() }),
    orientationMetadata: v.object({
      rotationMatrix: v.tuple([Vector, Vector, Vector]),
      eulerDegrees: Vector,
      gravity: Vector,
      quaternions: v.tuple([v.number(), v.number(), v.number(), v.number()]),
    }),
    avgCalcDurationMs: v.number(),
  }),
});

export const TwirlFrame = v.object({
  /**
   * The picture's side: "frontImage", "leftImage", "rightImage" or "backImage". Unknown ones have a
   * file too.
   */
  orientation: v.string(),
  uri: v.string(),
  /** The time in milliseconds, like all times here. */
  timestamp: v.number(),
  metadata: ifReadable(CameraMetadata),
});

const Results = v.record(v.string(), v.unknown());

const Video = v.object({
  type: v.picklist(['preTwirl', 'twirl']),
  /** The film's file. Undefined if it couldn't be written. */
  uri: ifReadable(v.string()),
  timestamp: v.number(),
  cameraMetadata: ifReadable(CameraMetadata),
  sessionMetadata: v.object({
    schemaVersion: v.string(),
    processingMetadata: v.object({ frameCount: v.number(), processedFrames: v.array(v.unknown()) }),
    algorithmMetadata: Results,
    captureResultParams: Results,
  }),
});

const ExposureAdjustment = v.object({
  adjusted: v.boolean(),
  /** The point for the exposure, as fractions of the picture. */
  adjustmentPoint: ifReadable(v.object({ x: v.number(), y: v.number() })),
  exposureAdjustmentTimes: ifReadable(v.array(v.number())),
});

/**
 * A failure. The code is "NO_PERMISSION", "IN_USE", "CLOSED" if the phone has ended it, "STORAGE"
 * or the shell's own.
 */
const Failure = v.object({ code: v.string(), message: v.string() });

export const TwirlReport = v.variant('kind', [
  v.object({ kind: v.literal('feedback'), feedback: v.picklist(twirlFeedbacks) }),
  v.object({ kind: v.literal('frame'), frame: TwirlFrame }),
  v.object({ kind: v.literal('exposure'), adjustment: ExposureAdjustment }),
  v.object({ kind: v.literal('video'), video: Video }),
  v.object({ kind: v.literal('turnEnd') }),
  v.object({ kind: v.literal('error'), error: Failure }),
]);

export type TwirlReport = v.InferOutput<typeof TwirlReport>;
export type TwirlCameraMetadata = v.InferOutput<typeof CameraMetadata>;
export type TwirlFrame = v.InferOutput<typeof TwirlFrame>;
export type TwirlVideo = v.InferOutput<typeof Video>;
export type TwirlExposureAdjustment = v.InferOutput<typeof ExposureAdjustment>;
export type TwirlError = v.InferOutput<typeof Failure>;

export interface TwirlSettings {
  /** The directory for frames and films. It has to exist. */
  directory: string;
  phase: TwirlPhase;
}

export interface TwirlCameraModule {
  open(viewId: string, settings: TwirlSettings): void;
  adjust(viewId: string, settings: TwirlSettings): void;
  command(viewId: string, command: TwirlCommand): void;
  /** Closes the camera. A film that is being recorded stays incomplete, and isn't reported. */
  close(viewId: string): void;
}

export interface TwirlCameraEvents {
  report: { viewId: string; report: TwirlReport };
}

export const TwirlCamera = nativeModule<TwirlCameraModule>('TwirlCamera');

export const onTwirlReport = nativeEvent<TwirlCameraEvents['report']>(
  'TwirlCamera',
  'report',
  v.object({ viewId: v.string(), report: TwirlReport }),
);
