import { DateTime } from 'luxon';

import { FeatureDiscovery } from '#feature-discovery';
import { requestFeedReload } from '#home/feed';
import type { TwirlVideo } from '#native';
import { deleteFile } from '#native/files';
import { createPersonCheck } from '#platform/authentication';
import { BetaFeatureGatingClient, isFeatureUnlocked } from '#platform/configuration';
import { createTimer, StandardMetricNames } from '#platform/metrics';
import { executeWithTimeout, isStoreBuild } from '#platform/utilities';

import { deleteVbcSession, type BodyScanResult, type SessionStatus } from '../../cloud';
import type { ExtractedFrame, FrameOrientation, ScanUserMetadata } from '../../common';
import { HEAD_TO_KNEE, manualExposure } from '../../features';
import {
  backUpScans,
  forceRefreshStoreFromTelvo,
  recentScanTime,
  VbcAssetService,
  type TurnedScan,
} from '../../history';
import { openCaptureDirectory } from '../directories';
import type { CaptureSetup, CaptureState, DetectionType } from '../machine/CaptureState';
import { buildImageAssetsShape, ThreeFramePipelineConstructor, VbcClient } from '../session';
import type { CaptureLog } from './captureLog';
import { createFilmReports } from './createFilmReports';
import { isIosSimulator } from './isIosSimulator';

/**
 * Does everything for a capture but run the camera: its session in the cloud, its pictures and its
 * result. It can go on with what a killed capture has left.
 */
export function openCaptureSession(
  sessionId: string,
  person: ScanUserMetadata,
  captureLog: CaptureLog,
  left?: TurnedScan,
) {
  const { info, logFailure } = captureLog;
  const ensureSamePerson = createPersonCheck();

  const isManualExposureEnabled = isFeatureUnlocked(manualExposure);

  const client = new VbcClient(sessionId, person, isManualExposureEnabled);
  const reserve = (side: FrameOrientation) => client.reserveEASLocation(`${side}.jpg`);
  const frameUploadData = {
    frontImage: reserve('frontImage'),
    backImage: reserve('backImage'),
    leftImage: reserve('leftImage'),
    rightImage: reserve('rightImage'),
  };
  const pipeline = ThreeFramePipelineConstructor(
    frameUploadData,
    client.keepFrame,
    client.uploadEASAsset,
  );
  left?.frames.forEach((frame) => pipeline.collectFrame(frame));

  let directory: string | undefined;
  let detectionType: DetectionType = left?.detectionType ?? 'Full';
  let takenAt = left && DateTime.fromISO(left.takenAt, { setZone: true });
  const collected: ExtractedFrame[] = [];
  let hasGivenUp = false;
  let filmsSaved: Promise<unknown> = Promise.resolve();
  const films = createFilmReports(client, captureLog, () => hasGivenUp);

  async function saveVideo(film: TwirlVideo, state: CaptureState) {
    // The frames go first, as the result needs them.
    const isTurnOver = state.phase === 'computing' || state.phase === 'storing';
    // A store build sends no film, so it's deleted now. Reporting about it may have to wait for a
    // network.
    if (film.uri && isStoreBuild()) await deleteFile(film.uri);
    if (isTurnOver) await pipeline.waitForRequiredFramesUpload();
    await films.saveVideo(film, state);
  }

  return {
    async prepare(): Promise<CaptureSetup> {
      // This creates the directory first. If a picture is in the cloud but not on the phone yet, it
      // still reminds the next start of the session.
      await VbcAssetService.getPendingPath('frontImage.jpg', sessionId);
      directory = await openCaptureDirectory(sessionId);
      const hasAccessToH2K = await BetaFeatureGatingClient.hasAccessToFeature(HEAD_TO_KNEE);
      detectionType = hasAccessToH2K ? 'H2K' : 'Full';
      return {
        directory,
        detectionType,
        waitsForExposure: await isManualExposureEnabled,
      };
    },

    collect(frame: ExtractedFrame): void {
      info(`Extracted frame(${frame.orientation})`);
      takenAt ??= DateTime.now();
      collected.push(frame);
      pipeline.collectFrame(frame);
    },

    /**
     * Makes a note of the scan. From here on, the capture outlasts a kill and a change of person.
     */
    note: (): Promise<void> =>
      VbcAssetService.noteScan({
        vbcSessionId: sessionId,
        person,
        detectionType,
        takenAt: (takenAt ?? DateTime.now()).toISO() ?? '',
        frames: collected,
      }),

    /**
     * Asks for the result. This starts before there are frames, and so notices a session that is
     * refused.
     */
    async doVbcComputation(): Promise<BodyScanResult | undefined> {
      const frames = await pipeline.waitForRequiredFramesUpload();
      if (hasGivenUp) return undefined;
      return client.requestVBCWithBodyModelTexture(frameUploadData, frames, detectionType);
    },

    async patchNecessaryFrames(): Promise<void> {
      const timer = createTimer('vbc.twirl.frameUploads', StandardMetricNames.ExecutionTime);
      timer.start();
      const required = await pipeline.waitForRequiredFramesUpload();
      timer.stop();
      const areAllSent = !isStoreBuild() && pipeline.extractedAllFrames();
      const frames = areAllSent ? await pipeline.waitForAllFramesUpload() : required;
      info('Patching images into session');
      await client.patchVBC(await buildImageAssetsShape(frameUploadData, frames));
    },

    /**
     * Stores the scan. The turn is over by then, so that the record lists every frame that has
     * come.
     */
    async store(result: BodyScanResult): Promise<void> {
      const frames = await pipeline.waitForCachedFrames();
      const photos = await buildImageAssetsShape(frameUploadData, frames);
      const time = takenAt ?? DateTime.now();
      await client.storeVBCWithBodyModelTexture(photos, time, result);
      ensureSamePerson();

      // The scan is stored, so a failure from here on must not look like one of the scan.
      backUpScans().catch(logFailure('The backup'));
      await recentScanTime.write(time.toISO());
      void FeatureDiscovery.deleteNotificationOnVbcScanOrReminder();
      await executeWithTimeout(forceRefreshStoreFromTelvo).catch(logFailure('Showing the scan'));
      requestFeedReload({ domain: 'Body' });
    },

    saveVideo(film: TwirlVideo, state: CaptureState): Promise<void> {
      const saving = saveVideo(film, state);
      filmsSaved = Promise.allSettled([filmsSaved, saving]);
      return saving;
    },

    /** Tells the session why there will be no result, and deletes all pictures of the turn. */
    async giveUp(status: SessionStatus, { hasTurnBegun }: CaptureState): Promise<void> {
      hasGivenUp = true;
      const discarded = client.discardFrames().catch(logFailure('Discarding the frames'));
      // If anything fails from here on, the person's next start deletes the session.
      await client.patchVBC({}, status);
      await discarded;
      if (hasTurnBegun) {
        await filmsSaved;
        ensureSamePerson();
        await deleteVbcSession(sessionId);
      }
      await VbcAssetService.forgetSession(sessionId);
    },

    /** The person has left. Their scan goes on from its photos and its note when they are back. */
    async leaveToOwner(): Promise<void> {
      hasGivenUp = true;
      client.stop();
      await VbcAssetService.leavePendingAssets(sessionId);
    },

    /** Deletes what the camera has left, once it is off and the session has what it needs. */
    async tidy(): Promise<void> {
      if (!hasGivenUp) await filmsSaved;
      if (directory && !isIosSimulator()) await deleteFile(directory);
    },
  };
}
