import { useEffect } from 'react';
import { BehaviorSubject } from 'rxjs';

import { createPersonMemory, usePersonChanges } from '#platform/authentication';
import { createLogger, describeError, useBehaviorSubject } from '#platform/utilities';

import {
  fetchVisibilitySetting,
  IMAGES_VISIBILITY_KEY,
  MEASUREMENTS_VISIBILITY_KEY,
  storeVisibilitySetting,
} from './visibilitySettings';

const log = createLogger('VbcScanStore');

interface Visibility {
  showMeasurements: boolean;
  showImages: boolean;
}

const KEYS = {
  showMeasurements: MEASUREMENTS_VISIBILITY_KEY,
  showImages: IMAGES_VISIBILITY_KEY,
} as const satisfies Record<keyof Visibility, string>;

/** Until the settings are read, both are hidden: nobody else should see what the person hides. */
const HIDDEN: Visibility = { showMeasurements: false, showImages: false };

/** The present choice, shared by everything that shows scans. */
const chosen = new BehaviorSubject(HIDDEN);

const reading = createPersonMemory<{ hasBegun?: boolean }>(() => ({}));

async function read(): Promise<Visibility> {
  const showMeasurements = await fetchVisibilitySetting(KEYS.showMeasurements);
  return { showMeasurements, showImages: await fetchVisibilitySetting(KEYS.showImages) };
}

function readOnce(): void {
  const held = reading.get();
  if (held.hasBegun) return;
  held.hasBegun = true;
  chosen.next(HIDDEN);
  read().then(
    (visibility) => reading.get() === held && chosen.next(visibility),
    // Everything stays hidden, and the next page reads the settings again.
    () => (held.hasBegun = false),
  );
}

/** Gives what the person wants to see of their scans, on every page and card. */
export function useVisibility() {
  const [visibility] = useBehaviorSubject(chosen);
  const personChanges = usePersonChanges();
  useEffect(readOnce, [personChanges]);

  function toggle(name: keyof Visibility) {
    const value = !visibility[name];
    chosen.next({ ...visibility, [name]: value });
    storeVisibilitySetting(KEYS[name], value).catch((error: unknown) => {
      log.error(`The choice lasts until the next start: ${describeError(error)}`);
    });
  }

  return { ...visibility, toggle };
}
