import type { BaseServices } from '#camera-workouts/base';
import { aiwActionCreators, getAiwState } from '#camera-workouts/slice';
import { dispatch } from '#core/store';
import { BuildInfo, followNetworkStatus, ONE_SECOND_MS } from '#platform/utilities';
import { getWindowDimensions } from '#ui/base';
import { startFullAngleStreaming } from '#ui/phone-level';

import {
  getPhoneAngleBasedOnOrientation,
  isPitchWithinThreshold,
  LEVEL_BAND,
} from './levelerGeometry';

/** Update the store with the phone's angle and its connection. */
export interface FlowDirectorPublishers {
  /** The latest angle in degrees, or 0 until the first one. */
  readonly pitchAngle: number;
  readonly levelerPublisher: {
    start(): void;
    stop(): void;
    /** Simulates an angle for developers. */
    notifyNewDebugAngle(angle: number): void;
  };
  /** Starts to follow the network, and nothing else. */
  startDefaultPublishers(): void;
  dispose(): void;
}

function isPhoneCurrentlyInLandscape(): boolean {
  const { width, height } = getWindowDimensions();
  return width > height;
}

function createAngleStreamingPublisher(
  handle: (angle: number) => void,
  timeouts: BaseServices['timeouts'],
): FlowDirectorPublishers['levelerPublisher'] {
  let stopStreaming: (() => void) | undefined;

  return {
    start() {
      if (stopStreaming) return;
      // A simulator has no angle, so it couldn't pass the leveler.
      if (BuildInfo.isSimulator()) {
        timeouts.setTimeout('LevelAngle', () => handle(-LEVEL_BAND.minimumAngle), ONE_SECOND_MS);
        return;
      }
      stopStreaming = startFullAngleStreaming((angles) => {
        const angle = getPhoneAngleBasedOnOrientation(angles, isPhoneCurrentlyInLandscape());
        if (angle !== undefined) handle(angle);
      });
    },
    stop() {
      stopStreaming?.();
      stopStreaming = undefined;
    },
    notifyNewDebugAngle: handle,
  };
}

function createNetworkPublisher({ logger: log }: Pick<BaseServices, 'logger'>) {
  let stopFollowing: (() => void) | undefined;

  return {
    start() {
      log.debug('Start subscribe to network status');
      if (stopFollowing) {
        log.info('Already subscribed to network');
        return;
      }
      stopFollowing = followNetworkStatus(({ isInternetReachable }) =>
        dispatch(aiwActionCreators.setIsInternetReachable(isInternetReachable)),
      );
    },
    stop() {
      log.debug('Stop subscribe to network status');
      if (!stopFollowing) log.info('Not subscribed to network - nothing to stop');
      stopFollowing?.();
      stopFollowing = undefined;
    },
  };
}

export function createFlowDirectorPublishers({
  logger,
  timeouts,
}: Pick<BaseServices, 'logger' | 'timeouts'>): FlowDirectorPublishers {
  let pitchAngle = 0;

  function processPitchAndUpdateStore(angle: number) {
    pitchAngle = angle;
    const isPitchValid = isPitchWithinThreshold(angle);
    if (isPitchValid === getAiwState().eventsState.leveler.isPitchValid) return;
    dispatch(aiwActionCreators.setIsPitchValid(isPitchValid));
  }

  const levelerPublisher = createAngleStreamingPublisher(processPitchAndUpdateStore, timeouts);
  const networkPublisher = createNetworkPublisher({ logger });

  return {
    get pitchAngle() {
      return pitchAngle;
    },
    levelerPublisher,
    startDefaultPublishers: networkPublisher.start,
    dispose() {
      logger.info('Disposing FlowDirectorPublishers');
      levelerPublisher.stop();
      networkPublisher.stop();
      pitchAngle = 0;
    },
  };
}
