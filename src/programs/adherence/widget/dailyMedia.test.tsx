/*
 * Plays a program's film in simulated time and checks which day the simulated service then holds
 * as done. Each test starts on 13 June, the second of the program's days, with the film on the
 * screen but not playing. Time has to pass through `pass`, since the timers are faked once the
 * setup has loaded.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { MediaMetadataClient } from '#platform/media-metadata';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { load, Newest, show } from '../adherence.fixtures';
import { DailyMedia } from '../index';

const YOGA = 'program-yoga-week';
const programs = simulatedCloud.service('programs');

/**
 * Read from the simulated service, not from the screen, so a day counts here only once its answer
 * has arrived.
 */
const states = () =>
  simulatedPrograms
    .programsOf(MAYA)[0]
    ?.adherence()
    .segments.flatMap(({ days }) => days.map(({ outcome }) => outcome.outcomeState));

/** Lets time pass in small steps, as the screen is drawn only between them. */
async function pass(seconds: number) {
  // The first eight steps take no time and only let pending work finish. `pass(1)` makes ten
  // steps, of which the last two add 500 ms each.
  for (let step = 0; step < seconds * 2 + 8; step += 1) {
    await act(() => vi.advanceTimersByTimeAsync(step < 8 ? 0 : 500));
  }
}

async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  await pass(1);
}

/** This is the second day of a yoga program. Its films last ten minutes. */
beforeEach(async () => {
  await startProgramsStore();
  simulatedPrograms.start(MAYA, YOGA);
  simulatedPrograms.moveToNextDay(MAYA);
  await load();
  const program = getLabDomain().activeProgramContentIdsToProgramComponents[YOGA];
  if (!program) throw new Error('The catalog lacks the program.');
  const films = program.dailyMediaAssets?.flatMap(({ assets }) => assets.map(({ id }) => id)) ?? [];
  await MediaMetadataClient.getVideoMetadataMapForAssetIds(films);

  // Faked only after the loading above, which awaits its results without advancing any timer.
  vi.useFakeTimers();
  await show(
    <Newest>
      {(wrapper) => <DailyMedia userExperimentWrapper={wrapper} catalogExperiment={program} />}
    </Newest>,
  );
  await pass(1);
});

test("it opens at today's film, which marks the day once most of it was played", async () => {
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Day 2');
  await press('Play');
  // With a film of 600 seconds, about 500 aren't enough to mark the day, but about 560 are.
  await pass(500);
  expect(states()?.slice(0, 3)).toEqual(['NO_DATA', 'NO_DATA', 'NO_DATA']);
  await pass(60);
  expect(states()?.slice(0, 3)).toEqual(['NO_DATA', 'ADHERED', 'NO_DATA']);
});

test('what ends after midnight counts for the evening; a failure can be made up for', async () => {
  simulatedPhone.clock.set('2025-06-13T23:55');
  // Refuses a single request, so that the first attempt to mark the day fails and the next one can
  // succeed.
  programs.refuse(400, 1);
  await press('Play');
  await pass(560);
  expect(states()?.[1]).toBe('NO_DATA');

  // Playing on clears the flag that held back a second attempt. The position continues, so the
  // start before midnight still decides the day.
  await press('Pause');
  await press('Play');
  await pass(5);
  expect(states()?.slice(1, 3)).toEqual(['ADHERED', 'NO_DATA']);
});

test("the last evening's film counts, too, though no day follows", async () => {
  // The second day is 13 June, so the 18th is the seventh and last.
  simulatedPhone.clock.set('2025-06-18T23:55');
  await press('Play');
  await pass(560);
  expect(states()?.slice(-2)).toEqual(['NO_DATA', 'ADHERED']);
});
