import { use, useEffect, useState } from 'react';

import { homePageLog as log } from '#home/feed';
import { describeError, ONE_SECOND_MS, timeout } from '#platform/utilities';

import type { CardsDealerConfiguration } from './configuration';
import { IsDeviceNewContext } from './IsDeviceNewContext';
import { canShowEducationCards, canShowFTUECards } from './onboardingWindows';

const PREFIX = '[useCardsDealerConfiguration]';

/** How long the first deal waits for the answers. */
const TIME_LIMIT_MS = 2 * ONE_SECOND_MS;

/** Static slots that are dealt only for a while. */
const cardsDealerConfigurationFilters = new Map([
  ['ftue', canShowFTUECards],
  ['education', canShowEducationCards],
  // For people who have just begun, everything is new, so "what's new" isn't for them.
  ['whatsNew', async () => !(await canShowEducationCards())],
]);

/** Leaves out static slots whose time is over. Slots stay if that isn't known. */
export async function generateFilteredCardsDealerConfiguration(
  configuration: CardsDealerConfiguration,
): Promise<CardsDealerConfiguration> {
  try {
    const tests = [...cardsDealerConfigurationFilters].map(
      async ([slot, test]) => [slot, await test()] as const,
    );
    const answers = new Map(await timeout(Promise.all(tests), TIME_LIMIT_MS));
    for (const [slot, answer] of answers) {
      log.info(`${PREFIX} configuration of ${slot} is ${answer}`);
    }

    const staticSetSlots = configuration.staticSetSlots.filter((slot) => answers.get(slot) ?? true);
    return { ...configuration, staticSetSlots };
  } catch (error) {
    log.error(`${PREFIX} error retrieving card dealer configuration (${describeError(error)})`);
    return configuration;
  }
}

/**
 * Filters the configuration again when it or the trigger changes. Undefined before the first
 * answer, as a card that was dealt too early would stay.
 */
export function useCardsDealerConfiguration(
  trigger: unknown,
  configuration: CardsDealerConfiguration,
): CardsDealerConfiguration | undefined {
  const [filtered, setFiltered] = useState<CardsDealerConfiguration>();

  useEffect(() => {
    let isLatest = true;
    void generateFilteredCardsDealerConfiguration(configuration).then((next) => {
      if (!isLatest) return;
      log.info(`${PREFIX} card dealer configurations changed ${JSON.stringify(next)}`);
      setFiltered(next);
    });
    return () => {
      isLatest = false;
    };
  }, [trigger, configuration]);

  return use(IsDeviceNewContext) ? configuration : filtered;
}
