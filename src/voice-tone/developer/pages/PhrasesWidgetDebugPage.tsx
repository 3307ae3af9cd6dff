/*
 * Feeds the phrase charts with a made-up day of ten conversations of five segments each, and shows
 * a tooltip for a separate random phrase. The day chart gets all sessions, and the conversation
 * chart gets the earliest.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';

import { createTimeWindow } from '#platform/relative-time';
import { ONE_MINUTE_MS, ONE_SECOND_MS, range } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import type { VbmSegment, VbmSession } from '../../data/records';
import {
  ConversationPhrasesWidget,
  DailySummaryPhrasesWidget,
  PhraseTooltip,
} from '../../screens/charts';
import { generatePhrase, getRandomNumber, getSegmentMock, getSessionMock } from '../mocks';

const SESSION_COUNT = 10;
const SEGMENT_COUNT = 5;
/**
 * An exclusive bound: durations run from 0 to 10,999 ms.
 */
const LONGEST_SEGMENT_MS = 11 * ONE_SECOND_MS;

/** Sample words. The last is too long for its place. */
const DESCRIPTORS = [
  ['focused', 'wise', 'interested'],
  ['sad', 'lonely', 'bored'],
  ['condescending', 'uncomfortable', 'overwhelmed'],
  ['impatient', 'angry', 'upset'],
  ['thisisaverylongword', 'thisisaverylongword', 'thisisaverylongword'],
] as const;

/**
 * All start times lie from 01:00 up to 23:00 in the phone's time zone. A conversation lasts less
 * than 20 minutes, so even one that starts at 22:59 ends within the same day.
 */
const FIRST = DateTime.local(2020, 1, 22, 1);
const END = DateTime.local(2020, 1, 22, 23);
const DAY = createTimeWindow('D', FIRST);

/** That many random times in order, of which the first is given. */
function drawTimes(count: number, first: number, end: number): number[] {
  // One fewer than the count, since the first time is given. The numeric comparison matters
  // because the default sort compares numbers as text and would put 1000 before 200.
  const others = range(1, count).map(() => getRandomNumber(first, end));
  return [first, ...others.toSorted((a, b) => a - b)];
}

const createSegment = (start: number): VbmSegment => ({
  ...getSegmentMock(),
  startTime: DateTime.fromMillis(start),
  durationMillis: getRandomNumber(0, LONGEST_SEGMENT_MS),
  descriptors: DESCRIPTORS[getRandomNumber(0, DESCRIPTORS.length)] ?? [],
});

/**
 * The first segment starts with the conversation, and the others start before it ends. The count
 * is passed along with the segments to keep the two equal.
 */
function createSession(start: number): VbmSession {
  const durationMillis = getRandomNumber(10 * ONE_SECOND_MS, 20 * ONE_MINUTE_MS);
  return getSessionMock({
    startTime: DateTime.fromMillis(start),
    durationMillis,
    segmentCount: SEGMENT_COUNT,
    segments: drawTimes(SEGMENT_COUNT, start, start + durationMillis).map(createSegment),
  });
}

const createSessions = () =>
  drawTimes(SESSION_COUNT, FIRST.toMillis(), END.toMillis()).map(createSession);

export default function PhrasesWidgetDebugPage() {
  // Passing the function itself makes React call it for the first render alone. Calling it here
  // would draw new sessions on each render.
  const [sessions] = useState(createSessions);
  const [first] = sessions;
  const [phrase] = useState(generatePhrase);

  return (
    <RivuzeNavigationScrollingChildPage title="Phrases">
      <DailySummaryPhrasesWidget isToday sessions={sessions} dayTimeWindow={DAY} />
      {first && <ConversationPhrasesWidget session={first} />}
      <PhraseTooltip phrase={phrase} />
    </RivuzeNavigationScrollingChildPage>
  );
}
