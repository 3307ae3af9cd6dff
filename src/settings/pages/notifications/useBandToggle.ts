import { useEffect, useState } from 'react';

import type { Accessory } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { describeError, useReturnToForeground } from '#platform/utilities';

import { log } from './log';
import { getString, type StringKey } from './strings';

/** A setting of the band that needs a permission of the phone. */
export interface BandFeature<Setting> {
  name: 'phoneCalls' | 'mediaControls';
  initializeHandler: (onSetting: (setting: Setting | undefined) => void) => Promise<() => void>;
  isEnabled: (setting: Setting | undefined) => boolean;
  /** Writes the opposite value to the band, and shows a failure itself. */
  toggle: (setting: Setting | undefined, band: Accessory | null | undefined) => Promise<void>;
  isPermitted: () => Promise<boolean>;
  texts: { usual: StringKey; error: StringKey };
}

/**
 * What the switch is doing. The spinner shows in all phases except "idle". In "away", the person is
 * granting the permission in the phone's settings.
 */
type Phase = 'idle' | 'working' | 'primer' | 'away';

function useBandSetting<Setting>({ initializeHandler }: BandFeature<Setting>) {
  const [setting, setSetting] = useState<Setting>();

  useEffect(() => {
    // The page may close before the handler has started, so the cleanup waits for it.
    const started = initializeHandler(setSetting);
    return () => void started.then((stop) => stop());
  }, [initializeHandler]);

  return setting;
}

function ask(isPermitted: () => Promise<boolean>): Promise<boolean> {
  return isPermitted().catch((error: unknown) => {
    log.error(`A permission can't be read: ${describeError(error)}`);
    return false;
  });
}

function usePermission(isPermitted: () => Promise<boolean>) {
  const [isGranted, setIsGranted] = useState<boolean>();
  useEffect(() => void ask(isPermitted).then(setIsGranted), [isPermitted]);

  async function check() {
    const answer = await ask(isPermitted);
    setIsGranted(answer);
    return answer;
  }

  return { isMissing: isGranted === false, check };
}

/**
 * A switch for a setting of the band. It never moves by itself, and follows what the band reports
 * after a write.
 */
export function useBandToggle<Setting>(feature: BandFeature<Setting>) {
  const band = useStoreSelector(({ common }) => common?.accessory.accessory);
  const status = useStoreSelector(({ common }) => common?.accessory.accessoryStatus);
  const lastKnown = useStoreSelector(
    ({ common }) => common?.bandNotificationSettingsState[feature.name],
  );
  const setting = useBandSetting(feature);
  const permission = usePermission(feature.isPermitted);
  const [phase, setPhase] = useState<Phase>('idle');
  const [isErrorSheetVisible, setIsErrorSheetVisible] = useState(false);

  const isAway = status !== 'Connected';
  const isOnAtBand = feature.isEnabled(setting);
  const hasError = !isAway && isOnAtBand && permission.isMissing;

  async function write(from: Setting | undefined) {
    await feature.toggle(from, band);
    setPhase('idle');
  }

  /**
   * Turns the setting on. It always starts from "off", even if the band has reported a change while
   * the person was being asked.
   */
  async function switchOn(withoutPermission: Phase) {
    setPhase('working');
    if (await permission.check()) await write(undefined);
    else setPhase(withoutPermission);
  }

  function press() {
    setPhase('working');
    void (isOnAtBand ? write(setting) : switchOn('primer'));
    return false;
  }

  useReturnToForeground(() => void (phase === 'away' ? switchOn('idle') : permission.check()));

  function describe() {
    if (isAway) return 'notification_setting_band_away';
    return hasError ? feature.texts.error : feature.texts.usual;
  }

  return {
    row: {
      description: getString(describe()),
      value: setting ? isOnAtBand : lastKnown,
      allowForceUpdates: true,
      beforeValueChange: press,
      loading: phase !== 'idle',
      disabled: isAway,
      descriptionState: hasError ? 'Error' : 'Default',
      onPressDescription: hasError ? () => setIsErrorSheetVisible(true) : undefined,
    } as const,
    primer: {
      visible: phase === 'primer',
      dismiss: () => setPhase('working'),
      giveUp: () => setPhase('idle'),
      awaitReturn: () => setPhase('away'),
      finish: () => void switchOn('idle'),
    },
    errorSheet: {
      visible: isErrorSheetVisible,
      show: () => setIsErrorSheetVisible(true),
      dismiss: () => setIsErrorSheetVisible(false),
    },
  };
}
