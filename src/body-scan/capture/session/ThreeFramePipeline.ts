import { describeError, isStoreBuild } from '#platform/utilities';

import { Eventable, ExtractedFrame, type FrameOrientation } from '../../common';
import type { FramesByOrientation, FrameUploadData, ReservedLocation } from './types';

/** Keeps a frame's file. Resolves with the frame and its new place. */
type FrameKeeper = (frame: ExtractedFrame) => Promise<ExtractedFrame>;
type FrameUploader = (frame: ExtractedFrame, location: ReservedLocation) => Promise<void>;

const ORIENTATIONS = ExtractedFrame.entries.orientation.options;

const byOrientation = (frames: readonly ExtractedFrame[]): FramesByOrientation =>
  new Map(frames.map((frame) => [frame.orientation, frame]));

/** Adds the stage to the text of a failure. */
async function inStage<Result>(stage: string, work: Promise<Result>): Promise<Result> {
  try {
    return await work;
  } catch (error) {
    throw new Error(`${stage} failed ${describeError(error)}`, { cause: error });
  }
}

/**
 * Keeps each frame and sends it as soon as it has come. Front, back and whichever side comes first are
 * enough for a result, and the other side follows on its own.
 */
export class ThreeFramePipeline {
  readonly #extractEvents: Record<FrameOrientation, Eventable<ExtractedFrame>> = {
    frontImage: new Eventable(),
    leftImage: new Eventable(),
    rightImage: new Eventable(),
    backImage: new Eventable(),
  };
  readonly #computeReady: Promise<FramesByOrientation>;
  readonly #allImagesUploaded: Promise<FramesByOrientation>;

  constructor(
    private readonly frameUploadData: FrameUploadData,
    private readonly keeper: FrameKeeper,
    private readonly uploader: FrameUploader,
  ) {
    const left = this.#extract('leftImage');
    const right = this.#extract('rightImage');
    const firstSide = Promise.race([left, right]);
    const required = [this.#extract('frontImage'), firstSide, this.#extract('backImage')];
    const uploads = Promise.all(required.map(async (pair) => this.#send(await pair)));
    this.#computeReady = inStage(
      'Frame extraction',
      inStage('Asset upload', uploads.then(byOrientation)),
    );

    const sendLast = async () => {
      await this.#computeReady;
      const { frame } = await firstSide;
      const last = await (frame.orientation === 'leftImage' ? right : left);
      // The last picture goes to the cloud too, though the result doesn't need it there.
      if (!isStoreBuild()) await this.#send(last);
      return this.waitForKeptFrames();
    };
    this.#allImagesUploaded = inStage(
      'Last frame extraction',
      inStage('Last frame upload', sendLast()),
    );

    // If a capture ends early, nobody waits for these, and they must not count as unhandled.
    for (const work of [left, right, this.#computeReady, this.#allImagesUploaded]) {
      work.catch(() => {});
    }
  }

  /** Takes a frame. Throws if it shows none of the four sides. */
  collectFrame(frame: Omit<ExtractedFrame, 'orientation'> & { orientation: string }): void {
    const orientation = ORIENTATIONS.find((known) => known === frame.orientation);
    if (!orientation) throw new Error('Unknown frame orientation');
    this.#extractEvents[orientation].resolve(this.keeper({ ...frame, orientation }));
  }

  extractedAllFrames(): boolean {
    return ORIENTATIONS.every((orientation) => this.#extractEvents[orientation].isResolved);
  }

  /** Resolves when the front, the first side and the back have been sent. */
  waitForRequiredFramesUpload(): Promise<FramesByOrientation> {
    return this.#computeReady;
  }

  /**
   * Resolves when all four frames have been sent. If the fourth one never comes, as after a turn
   * that has ended early, this never settles.
   */
  waitForAllFramesUpload(): Promise<FramesByOrientation> {
    return this.#allImagesUploaded;
  }

  /** Gives the frames that have come so far, even if they weren't sent. */
  async waitForKeptFrames(): Promise<FramesByOrientation> {
    const events = ORIENTATIONS.map((orientation) => this.#extractEvents[orientation]);
    const come = events.filter(({ isResolved }) => isResolved).map(({ promise }) => promise);
    const frames = await Promise.allSettled(come);
    return byOrientation(
      frames.flatMap((frame) => (frame.status === 'fulfilled' ? [frame.value] : [])),
    );
  }

  /**
   * Gives the frames for the scan's record, once the turn has ended and none is on its way any
   * more. Rejects if required ones are missing.
   */
  async waitForCachedFrames(): Promise<FramesByOrientation> {
    await this.#computeReady;
    if (this.extractedAllFrames()) await this.#allImagesUploaded.catch(() => {});
    return this.waitForKeptFrames();
  }

  async #extract(orientation: FrameOrientation) {
    const [frame, location] = await Promise.all([
      this.#extractEvents[orientation].promise,
      this.frameUploadData[orientation],
    ]);
    return { frame, location };
  }

  async #send({
    frame,
    location,
  }: {
    frame: ExtractedFrame;
    location: ReservedLocation;
  }): Promise<ExtractedFrame> {
    await this.uploader(frame, location);
    return frame;
  }
}

export const ThreeFramePipelineConstructor = (
  ...parts: ConstructorParameters<typeof ThreeFramePipeline>
): ThreeFramePipeline => new ThreeFramePipeline(...parts);
