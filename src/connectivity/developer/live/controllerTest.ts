/*
 * Holds the actions behind the controller page's buttons and the printing of its payloads. Each
 * action passes a heading and an operation to the band's `ask`, which supplies the accessory and
 * shows a failure below that heading, so the returned promises don't reject.
 */
import { Connectivity, getIntState, setIntState } from '#connectivity/accessory';
import { IntegerFeatureList, type LiveFitnessCategory } from '#native';
import { createLogger } from '#platform/utilities';

import { showAlert } from '../parts/alerts';
import type { DebugBand } from '../parts/useDebugBand';
import { describeSample, printPayload } from './printPayload';
import { START_FAILURE, STOP_FAILURE } from './useLiveBand';

/**
 * `satisfies` checks the values against the native categories but keeps the exact keys, from which
 * `ShortName` is made.
 */
const CATEGORIES = { HR: 'heartRate', Step: 'steps', Cal: 'calories' } satisfies Record<
  string,
  LiveFitnessCategory
>;

const FEATURE = IntegerFeatureList.ExerciseProfile;

export type ShortName = keyof typeof CATEGORIES;

export const log = createLogger('LiveFitnessControllerTest');

/**
 * Nothing sets this back, so the numbers run on over stops, new starts and a reopened page.
 */
let sampleNumber = 0;

export function buildLiveFitnessDataResults(payload: string): string {
  return printPayload(payload, (sample) => {
    sampleNumber += 1;
    return describeSample(sample, sampleNumber);
  });
}

const toCategories = (names: ShortName[]) => names.map((name) => CATEGORIES[name]);

export function startCategories({ ask }: DebugBand, names: ShortName[]): Promise<void> {
  log.info(`calling start live fitness data for: ${names.join()}`);
  return ask(START_FAILURE, async (band) => {
    // The alert waits for the start to succeed. If it fails, the one from `ask` appears instead.
    await Connectivity.startLiveFitnessData(band, toCategories(names));
    showAlert(`Starting Live Fitness Data for Categories ${names.join()}`);
  });
}

export function stopCategories({ ask }: DebugBand, names: ShortName[]): Promise<void> {
  return ask(STOP_FAILURE, async (band) => {
    await Connectivity.stopLiveFitnessData(band, toCategories(names));
    showAlert(`Stopping Live Fitness Data for Categories ${names.join()}`);
  });
}

export function writeExerciseProfile({ ask }: DebugBand, value: number): Promise<void> {
  log.info(`Set State Button pressed for activity type ${value}`);
  return ask(`Error while sending Activity Type:${value} :`, async (band) => {
    // A refusal comes back as false rather than as an error, so it's thrown here to make `ask`
    // show it. Success shows no alert.
    const isAccepted = await setIntState(band, FEATURE, value, { forceUpdate: true });
    if (!isAccepted) throw new Error('The band did not accept the value.');
  });
}

export function readExerciseProfile({ ask }: DebugBand): Promise<void> {
  log.info(`Get State Button pressed for activity type Feature ID: ${FEATURE}`);
  return ask(`Error while getting state for Feature ID:${FEATURE} :`, async (band) =>
    showAlert(`Returned State was ${await getIntState(band, FEATURE)}`),
  );
}
