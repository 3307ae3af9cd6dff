import type { DateTime } from 'luxon';

import { isPfpUser } from '#fitness-plan/enrolment';
import { AnswerDroppedError, createPersonCheck } from '#platform/authentication';
import { createDETUploadUrl, DETDeviceType } from '#platform/device-logs';
import { isRefusedForGood, MeshLineError } from '#platform/health-data';
import { createTimer, StandardMetricNames } from '#platform/metrics';
import { createUploads } from '#platform/uploads';
import {
  BuildInfo,
  createLogger,
  describeError,
  followNetworkStatus,
  isKnownToBeOffline,
  retry,
  retryableAsync,
  RetryableError,
} from '#platform/utilities';

import {
  amend,
  create,
  downloadEphemeralColdraObject,
  processWithBodyModelTexture,
  putEphemeralColdraObject,
  putEphemeralColdraObjectContent,
  type BodyScanResult,
  type EphemeralAssetStorage,
  type ModelFile,
  type SessionAsset,
  type SessionAssets,
  type SessionExperiments,
  type SessionStatus,
} from '../../cloud';
import { promiseWithTimeout, type ExtractedFrame, type ScanUserMetadata } from '../../common';
import {
  fetchMostRecentScans,
  getVbcScans,
  storeVisualBodyComposition,
  VbcAssetService,
  type NewBodyScan,
} from '../../history';
import { sendCaptureLog } from './captureLog';
import {
  applyNetworkCallDecorators,
  getNetworkMetricSuffix,
  recordThroughput,
  SERVICE_NAME,
} from './measuring';
import {
  buildExperimentsShape,
  buildImageAssetsShape,
  describeVideo,
  mapImagesToTelvoAssets,
  mapOrchestratorShapeToDataPlatformWithBodyModelTexture,
} from './shapes';
import type {
  FramesByOrientation,
  FrameUploadData,
  RecordedVideo,
  ReservedLocation,
} from './types';

const RESULT_LIMIT_MS = 60_000;
const NEXT_ROUND_MS = 30_000;

const log = createLogger('VbcClient');

interface CaptureMetadata {
  preTwirlAlgorithmMetadata: object;
  /** What the camera's algorithm reports of the turn. Undefined if the turn never began. */
  twirlAlgorithmMetadata?: object;
}

async function storeScan(scan: NewBodyScan): Promise<void> {
  try {
    await storeVisualBodyComposition(scan);
  } catch (error) {
    const isPassing = error instanceof MeshLineError && !isRefusedForGood(error);
    throw isPassing ? new RetryableError(error.message, 'CLIENT_ERROR', error) : error;
  }
}

/** Resolves when there is a network, or with false if the owner gives up before. */
function untilOnline(owner: AbortSignal): Promise<boolean> {
  return new Promise((resolve) => {
    const stop = followNetworkStatus(({ isInternetReachable }) => {
      if (isInternetReachable) end(true);
    });
    function end(isOnline: boolean) {
      stop();
      resolve(isOnline);
    }
    if (owner.aborted) end(false);
    else owner.addEventListener('abort', () => end(false));
  });
}

/** One capture's session in the cloud, which begins with the client. */
export class VbcClient {
  readonly createSessionPromise: Promise<EphemeralAssetStorage>;
  readonly detUploadUrl = createDETUploadUrl(BuildInfo.getDeviceSerialNumber(), DETDeviceType);
  readonly #ensureSamePerson = createPersonCheck();
  readonly #uploads = createUploads('VBC');
  /** Aborted when there will be no result. */
  readonly #end = new AbortController();
  #storing?: Promise<NewBodyScan>;
  #framesSent: Promise<unknown> = Promise.resolve();

  constructor(
    readonly sessionId: string,
    readonly userProfile: ScanUserMetadata,
    hasTorsoExposure: Promise<boolean>,
  ) {
    this.createSessionPromise = this.createVBC(buildExperimentsShape(hasTorsoExposure));
    // Those who need the session hear of its failure, so it must not count as unhandled.
    this.createSessionPromise.catch(() => {});
  }

  /** Repeats an operation where that may help, but never in the name of another person. */
  #retry<Result>(metricName: string, operation: () => Promise<Result>): Promise<Result> {
    const attempt = async () => {
      this.#ensureSamePerson();
      return operation();
    };
    return retryableAsync(attempt, `${SERVICE_NAME}.${metricName}`)();
  }

  /**
   * Repeats an operation that the result needs. It also waits through a missing network, until the
   * capture ends.
   */
  async #insist<Result>(metricName: string, operation: () => Promise<Result>): Promise<Result> {
    for (;;) {
      try {
        return await this.#retry(metricName, operation);
      } catch (error) {
        const isOffline = error instanceof RetryableError && (await isKnownToBeOffline());
        if (!isOffline || !(await untilOnline(this.#end.signal))) throw error;
      }
    }
  }

  /**
   * Repeats an operation that is done once for all tries. It also waits while the service is in
   * trouble.
   */
  #persist<Result>(metricName: string, operation: () => Promise<Result>): Promise<Result> {
    return retry(() => this.#insist(metricName, operation), {
      retries: Infinity,
      factor: 1,
      minTimeout: NEXT_ROUND_MS,
      shouldRetry: (error) => error instanceof RetryableError && !this.#end.signal.aborted,
    });
  }

  getEphemeralAssetStorageLocation(): Promise<EphemeralAssetStorage> {
    return this.createSessionPromise;
  }

  #assetIdOf(fileName: string): string {
    return `${this.sessionId}-${fileName}`;
  }

  /** Reserves a location for a file. The same name gives the same location again. */
  async reserveEASLocation(fileName: string): Promise<ReservedLocation> {
    const { bucket, path, region } = await this.getEphemeralAssetStorageLocation();
    const assetId = this.#assetIdOf(fileName);
    return { assetId, easLocation: { bucket, region, key: `${path}/${assetId}` } };
  }

  readonly createVBC = applyNetworkCallDecorators('createVBC')(
    (experiments: Promise<SessionExperiments>) => {
      log.info('Creating vbc session...');
      return this.#persist('TwirlCreating', () =>
        create(this.sessionId, this.userProfile, experiments),
      );
    },
  );

  readonly patchVBC = applyNetworkCallDecorators('patchVBC')(
    async (assets: SessionAssets, status?: SessionStatus) => {
      log.info(`Patching assets(${JSON.stringify(Object.keys(assets))}) into session...`);
      await this.createSessionPromise;
      await this.#retry('TwirlPatching', () => amend(this.sessionId, assets, status));
    },
  );

  /**
   * Moves a frame's file to the cache, even if it wasn't sent, so that a scan outlasts a kill
   * without a network.
   */
  readonly keepFrame = async (frame: ExtractedFrame): Promise<ExtractedFrame> => {
    const assetId = this.#assetIdOf(`${frame.orientation}.jpg`);
    return { ...frame, uri: await VbcAssetService.moveAssetToCache(frame.uri, assetId) };
  };

  readonly uploadEASAsset = applyNetworkCallDecorators('uploadEASAsset')(
    (frame: ExtractedFrame, location: ReservedLocation) => {
      const sending = this.#sendFrame(frame, location);
      this.#framesSent = Promise.allSettled([this.#framesSent, sending]);
      return sending;
    },
  );

  async #sendFrame(
    { orientation, uri }: ExtractedFrame,
    { assetId, easLocation }: ReservedLocation,
  ): Promise<void> {
    log.info(`Uploading assetId(${assetId}) to EAS...`);
    const timer = createTimer(`uploadEASAsset.${orientation}`, StandardMetricNames.ExecutionTime);
    timer.start();
    const { networkThroughput } = await this.#persist(
      `AssetUploadingEAS.${getNetworkMetricSuffix()}`,
      () => putEphemeralColdraObject(easLocation, uri, this.#end.signal),
    );
    recordThroughput('AssetUploadingEAS', networkThroughput);
    timer.stop();
  }

  readonly createVideoAsset = applyNetworkCallDecorators('createVideoAsset')(
    async (fileName: string, video: RecordedVideo): Promise<SessionAsset> => {
      const { easLocation } = await this.reserveEASLocation(fileName);
      log.info(`Uploading video ${fileName}...`);
      const { networkThroughput } = await this.#retry('AssetUploading', () =>
        putEphemeralColdraObject(easLocation, video.uri),
      );
      recordThroughput('VideoUpload', networkThroughput);
      return { coldraObject: easLocation, ...describeVideo(video) };
    },
  );

  readonly createCaptureMetadataAsset = applyNetworkCallDecorators('createCaptureMetadataAsset')(
    async (fileName: string, content: object): Promise<SessionAsset> => {
      const { easLocation } = await this.reserveEASLocation(fileName);
      log.info(`Uploading CaptureMetadata to ${fileName}`);
      const { networkThroughput } = await this.#retry('CaptureMetadataAssetUploading', () =>
        putEphemeralColdraObjectContent(easLocation, JSON.stringify(content)),
      );
      recordThroughput('CaptureMetadataUpload', networkThroughput);
      return { coldraObject: easLocation };
    },
  );

  /** Creates the files that `patchVBC` describes. */
  async createCaptureMetadataAssets({
    preTwirlAlgorithmMetadata: preTwirl,
    twirlAlgorithmMetadata: twirl,
  }: CaptureMetadata) {
    return {
      preTwirlCaptureMetadata: await this.createCaptureMetadataAsset(
        'preTwirlCaptureMetadata.json',
        preTwirl,
      ),
      twirlCaptureMetadata:
        twirl && (await this.createCaptureMetadataAsset('twirlCaptureMetadata.json', twirl)),
    };
  }

  /** Asks for the result. After 60 seconds it fails with the text "Timed out". */
  readonly requestVBCWithBodyModelTexture = applyNetworkCallDecorators(
    'requestVBCWithBodyModelTexture',
  )(
    async (
      frameUploadData: FrameUploadData,
      frames: FramesByOrientation,
      detectionType: 'H2K' | 'Full',
    ): Promise<BodyScanResult> => {
      log.info('Requesting vbc score');
      await this.createSessionPromise;
      const photos = await buildImageAssetsShape(frameUploadData, frames);
      const ask = () =>
        processWithBodyModelTexture(this.sessionId, photos, this.userProfile, detectionType);
      return promiseWithTimeout(this.#insist('TwirlProcessing', ask), RESULT_LIMIT_MS);
    },
  );

  /**
   * Downloads a part of the body model. It's available only now, so the scan waits for a missing
   * network.
   */
  async #bringToPhone(
    descriptor: 'textureMap' | 'vertices',
    file: ModelFile | undefined,
  ): Promise<NewBodyScan['assets']> {
    if (!file) return [];
    const { assetId, coldraObject } = file;
    try {
      const path = await VbcAssetService.getPendingPath(assetId, this.sessionId);
      await this.#insist('ModelDownloading', () =>
        downloadEphemeralColdraObject(coldraObject, path),
      );
      return [{ assetId, descriptor }];
    } catch (error) {
      // The scan is valid without its body model.
      log.error(`The body model's ${descriptor} didn't come: ${describeError(error)}`);
      return [];
    }
  }

  /**
   * Stores the scan. It also brings the body model to the phone, and turns the capture's pending
   * files into those of a stored scan. Its photos are those of every frame that has come.
   */
  storeVBCWithBodyModelTexture(
    photos: SessionAssets,
    takenAt: DateTime,
    result: BodyScanResult,
  ): Promise<NewBodyScan> {
    this.#storing = this.#store(photos, takenAt, result);
    return this.#storing;
  }

  async #store(
    photos: SessionAssets,
    takenAt: DateTime,
    result: BodyScanResult,
  ): Promise<NewBodyScan> {
    log.info('Storing Vbc score in TELVO...');
    const { textureMap, vertices } = result.bodyModel;
    const [hasFitnessPlan, ...model] = await Promise.all([
      isPfpUser(),
      this.#bringToPhone('textureMap', textureMap),
      this.#bringToPhone('vertices', vertices),
    ]);
    // If the person has left before the model came, they get it when they are back.
    this.#ensureSamePerson();
    const scan = mapOrchestratorShapeToDataPlatformWithBodyModelTexture({
      sessionId: this.sessionId,
      result,
      files: [...mapImagesToTelvoAssets(photos), ...model.flat()],
      person: this.userProfile,
      takenAt,
      hasFitnessPlan,
    });
    await VbcAssetService.noteScan(scan).catch((error: unknown) => {
      log.error(`A kill would lose the scan until it is stored: ${describeError(error)}`);
    });
    try {
      await this.#insist('TwirlStoring', () => this.#uploads.send(() => storeScan(scan)));
    } catch (error) {
      // The person has left, but the scan may already be stored.
      if (error instanceof AnswerDroppedError) throw error;
      if (!(error instanceof RetryableError) || !(await this.#findStored())) throw error;
      log.warn('The scan is stored, though no answer has said so');
    }
    await VbcAssetService.keepPendingAssets(this.sessionId).catch((error: unknown) => {
      // The next start notices that this scan is stored.
      log.error(`The scan's files are still pending: ${describeError(error)}`);
    });
    return scan;
  }

  /**
   * Looks for the scan in the history: it may be there even if every answer was lost on its way.
   */
  async #findStored(): Promise<boolean> {
    try {
      this.#ensureSamePerson();
      await fetchMostRecentScans();
    } catch (error) {
      log.warn(`The history doesn't tell whether the scan is stored: ${describeError(error)}`);
      return false;
    }
    return getVbcScans().has(this.sessionId);
  }

  /** Sends nothing more, except for what is on its way. */
  stop(): void {
    this.#end.abort();
  }

  /**
   * For a capture that ends without a result: sends no further frame, and deletes those in the
   * cache. When this settles, the last frame has arrived in the cloud and can be deleted there. It
   * does nothing for a scan that is being stored, unless that fails.
   */
  async discardFrames(): Promise<void> {
    this.stop();
    const isStored = await this.#storing?.then(
      () => true,
      () => false,
    );
    if (isStored) return;
    await VbcAssetService.deletePendingAssets(this.sessionId);
    await this.#framesSent;
  }

  readonly uploadCaptureLogs = applyNetworkCallDecorators('uploadCaptureLogs')(
    async (captureLog: string, algorithmMetadata: string): Promise<void> => {
      log.info('Uploading capture Logs to DET');
      const { sessionId } = this;
      await this.#retry('DETSessionUploading', () =>
        sendCaptureLog(this.detUploadUrl, { sessionId, log: captureLog, algorithmMetadata }),
      );
    },
  );
}
