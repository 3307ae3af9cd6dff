import { useEffect, useState } from 'react';

import { createLogger, describeError } from '#platform/utilities';

import { IMAGES_VISIBILITY_KEY, MEASUREMENTS_VISIBILITY_KEY } from './visibilityKeys';
import { fetchVisibilitySetting, storeVisibilitySetting } from './visibilitySettings';

const log = createLogger('VbcVisibility');

interface Visibility {
  showMeasurements: boolean;
  showImages: boolean;
}

const KEYS = {
  showMeasurements: MEASUREMENTS_VISIBILITY_KEY,
  showImages: IMAGES_VISIBILITY_KEY,
} as const satisfies Record<keyof Visibility, string>;

/** Until the settings are read, both stay hidden: nobody else shall see what the person hides. */
const HIDDEN: Visibility = { showMeasurements: false, showImages: false };

export function useVisibility() {
  const [visibility, setVisibility] = useState(HIDDEN);

  useEffect(() => {
    async function read() {
      const showMeasurements = await fetchVisibilitySetting(KEYS.showMeasurements);
      const showImages = await fetchVisibilitySetting(KEYS.showImages);
      setVisibility({ showMeasurements, showImages });
    }
    read().catch((error: unknown) => {
      log.error(`What to show can't be read: ${describeError(error)}`);
      setVisibility({ showMeasurements: true, showImages: false });
    });
  }, []);

  function toggle(name: keyof Visibility) {
    const value = !visibility[name];
    setVisibility({ ...visibility, [name]: value });
    storeVisibilitySetting(KEYS[name], value).catch((error: unknown) =>
      log.error(`What to show isn't stored: ${describeError(error)}`),
    );
  }

  return { ...visibility, toggle };
}
