import {
  addAccessoryStorageObserver,
  getConnectedAccessory,
  getStoredAccessory,
} from '#connectivity/accessory';
import { addConnectivityEventListener, type Accessory } from '#native';
import { describeError } from '#platform/utilities';

import { log } from '../log';
import type { AccessorySetting, KnownFeature } from '../records/AccessorySetting';
import {
  initializeCurrentSettingState,
  registerEventHandler,
  type SettingListener,
} from './currentSetting';
import { recallSetting, rememberSetting } from './rememberedSettings';

const logFailure = (error: unknown) =>
  log.warn(`A setting of the band can't be read: ${describeError(error)}`);

function followOnBand<Feature extends KnownFeature>(
  band: Accessory,
  feature: Feature,
  onSetting: SettingListener<Feature>,
): () => void {
  let isStopped = false;
  let reports = 0;
  let hasAnswered = false;

  function take(setting: AccessorySetting<Feature> | undefined) {
    if (isStopped) return;
    hasAnswered = true;
    rememberSetting(band, feature, setting);
    onSetting(setting);
  }

  const registration = registerEventHandler(band, feature, (setting) => {
    reports += 1;
    take(setting);
  });

  async function read() {
    if (!(await getConnectedAccessory())) return;

    const reportsBefore = reports;
    await initializeCurrentSettingState(band, feature, (setting) => {
      // If a change was reported meanwhile, it may be newer than this answer.
      if (reports === reportsBefore) take(setting);
    });
  }

  async function recall() {
    const remembered = await recallSetting(band, feature);
    if (remembered && !hasAnswered && !isStopped) onSetting(remembered.setting);
  }

  // Changes on a disconnected band aren't reported, so it's asked again when it's back.
  const stopListening = addConnectivityEventListener(({ accessory, payloadType, payloadValue }) => {
    const hasConnected = payloadType === 'SessionEvent' && payloadValue === 'Connected';
    if (hasConnected && accessory?.identifier === band.identifier) read().catch(logFailure);
  });
  recall().catch(logFailure);
  read().catch(logFailure);

  return () => {
    isStopped = true;
    stopListening();
    void registration.then((remove) => remove());
  };
}

/**
 * Follows a setting of the paired band: first the last known value, then the present one, then each
 * change. It stays silent when the band is removed, and continues with the next band, until the
 * returned function is called.
 */
export function followSetting<Feature extends KnownFeature>(
  feature: Feature,
  onSetting: SettingListener<Feature>,
): () => void {
  let leaveBand: (() => void) | undefined;
  let isFirstBandWanted = true;

  function moveTo(band: Accessory | null) {
    isFirstBandWanted = false;
    leaveBand?.();
    leaveBand = band ? followOnBand(band, feature, onSetting) : undefined;
  }

  const stopObserving = addAccessoryStorageObserver({
    onAccessoryStored: moveTo,
    onAccessoryRemoved() {
      moveTo(null);
      onSetting(undefined);
    },
  });
  getStoredAccessory().then((band) => {
    if (isFirstBandWanted) moveTo(band);
  }, logFailure);

  return () => {
    stopObserving();
    moveTo(null);
  };
}
