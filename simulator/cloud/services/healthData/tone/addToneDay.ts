/*
 * Fills a day with made-up conversations and puts them into the store. Each conversation gets a
 * mood, an emotion bin that most of its utterances share, and its summary is then calculated from
 * those utterances so that the two agree. One dice is passed on to all helpers that need chance.
 * The sessions go to the store directly, without the checks of the API.
 */
import { DateTime } from 'luxon';

import { createDice } from '#simulator/people';

import { countBins, createUtterance } from './createUtterance';
import { describeBin } from './descriptors';
import { putToneSessions, type NewToneSession } from './toneStore';

interface ToneDay {
  /** How many conversations there were, from nine o'clock on, and how many utterances in each. */
  count?: number;
  utterances?: number;
  /**
   * Applies to all conversations of the day.
   */
  sessionSubtype?: NewToneSession['session']['sessionSubtype'];
}

/**
 * Dividing by at least 1 gives 0 for an empty list instead of NaN.
 */
const meanOf = (numbers: number[]) =>
  numbers.reduce((sum, number) => sum + number, 0) / Math.max(1, numbers.length);

const scalar = (amount: number) => ({ amount, unit: 'Scalar' });
const vector = (numbers: number[]) => ({ vector: numbers, unit: 'Scalar' });

/** Adds conversations, as if the person had talked on that day, such as "2025-06-12". */
export function addToneDay(
  personId: string,
  dayString: string,
  { count = 4, utterances = 12, sessionSubtype = 'VbmAutoDutyCycle' }: ToneDay = {},
): void {
  const day = DateTime.fromISO(dayString);
  const roll = createDice('tone', personId, day);
  // Spreads the starts over twelve hours: four conversations are 180 minutes apart and start at 9,
  // 12, 15 and 18 o'clock.
  const minutesApart = (12 * 60) / count;

  const sessions = Array.from({ length: count }, (_, place): NewToneSession => {
    const start = day.set({ hour: 9 }).plus({ minutes: place * minutesApart });
    // Made from person, day and place, so adding the same day again changes these sessions and
    // raises their versions instead of doubling them.
    const id = `tone/${personId}/${dayString}/${place}`;
    const mood = Math.floor(roll(0, 5));

    const spoken = Array.from({ length: utterances }, (_, index) => {
      // The second roll can hit the mood too, so with even rolls about 0.6 + 0.4 / 5 = 68% of the
      // utterances share it.
      const bin = roll(0, 1) < 0.6 ? mood : Math.floor(roll(0, 5));
      // Starts lie 9 seconds apart and an utterance lasts 8 at most, so they don't overlap.
      return createUtterance(`${id}/${index}`, start.toMillis() + 9000 * index, bin, roll);
    });
    // Twelve utterances make 108 seconds. Without any, the conversation still lasts 9 seconds and
    // doesn't end as it starts.
    const end = start.plus({ seconds: 9 * Math.max(1, utterances) });
    const bins = countBins(spoken);
    const positivity = scalar(meanOf(spoken.map((one) => one.positivity)));
    const energy = scalar(meanOf(spoken.map((one) => one.energy)));

    // `vbm2DBin` is the fullest bin, the first one on a tie, and 0 when nothing was said. The
    // speech amount is the whole span, pauses included.
    return {
      session: {
        id,
        startTime: start.toUTC().toISO() ?? '',
        endTime: end.toUTC().toISO() ?? '',
        dayString,
        localTimeOffset: start.offset / 60,
        sessionSubtype,
        dataSource: { type: 'Rossel', identifier: 'VBM_RIVUZE' },
      },
      summary: {
        activation: energy,
        valence: positivity,
        positivity,
        energy,
        activationConfidence: scalar(1),
        valenceConfidence: scalar(1),
        amountOfSpeech: scalar(end.diff(start).toMillis()),
        sessionConfidence: scalar(1),
        numberOfUtterances: scalar(utterances),
        clusterVector: vector([]),
        descriptorVector: vector(describeBin(mood, roll)),
        vbm2DBin: vector([bins.indexOf(Math.max(...bins))]),
        vbm2DBinDist: vector(bins),
        descriptorOrder: vector([]),
        utterances: spoken,
      },
    };
  });
  putToneSessions(personId, sessions);
}
