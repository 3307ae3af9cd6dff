import { render, renderHook, screen, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { FeatureGateContext } from '#platform/configuration';
import { createTimeWindow } from '#platform/relative-time';

import {
  CONVERSATION_LIST_HEADER_TEST_ID,
  ConversationListAndHeader,
  EMPTY_CONVERSATION_LIST_TEST_ID,
  useOrderedNotableMoments,
} from '.';
import { tellMoment, type VbmSession } from '../../data/records';
import { segmentWith, sessionWith } from '../../data/records/records.fixtures';

const BAND = {
  VerrinAccessoryEnrollment: 'T1',
  VerrinSummaryPageWithToneCapableAccessory: 'T1',
};
const NO_BAND = {
  VerrinAccessoryEnrollment: 'C',
  VerrinSummaryPageWithToneCapableAccessory: 'C',
};

function show(sessions: readonly VbmSession[], treatmentData = BAND) {
  const open = vi.fn();
  const { unmount } = render(
    <FeatureGateContext value={{ treatmentData }}>
      <ConversationListAndHeader sessions={sessions} onClickCell={open} />
    </FeatureGateContext>,
  );
  return { open, unmount };
}

const cellWith = async (testID: string) => {
  const cell = (await screen.findByTestId(testID)).closest<HTMLElement>('[role=button]');
  if (!cell) throw new Error(`${testID} stands in no cell.`);
  return cell;
};

test('lists what was asked for, and opens whatever is finished', async () => {
  const talk = sessionWith({
    id: 'talk',
    mode: 'Live',
    segments: [segmentWith()],
    descriptors: ['glad', 'kind', 'calm'],
  });
  const silence = sessionWith({ id: 'silence', mode: 'Manual' });
  const pending = sessionWith({ id: 'pending', mode: 'Manual', status: 'Pending' });
  const { open } = show([talk, sessionWith({ id: 'auto', mode: 'Auto' }), silence, pending]);

  expect(screen.getByTestId(CONVERSATION_LIST_HEADER_TEST_ID).textContent).toContain('3');

  const cells = await Promise.all(
    ['0-content', '1-no-results', '2-processing'].map((part) =>
      cellWith(`vbm-conversation-list-cell-${part}`),
    ),
  );
  const [finished, empty, waiting] = cells;
  expect(cells.map((cell) => within(cell).queryByText('--') !== null)).toEqual([false, true, true]);
  expect(finished && within(finished).getByText('1 min')).toBeTruthy();

  for (const cell of [finished, empty]) if (cell) await userEvent.click(cell);
  expect(open.mock.calls).toEqual([[talk], [silence]]);
  expect(waiting?.getAttribute('aria-disabled')).toBe('true');
});

test('a day of scheduled captures has an empty list, which names the band only to its owner', () => {
  const scheduled = [sessionWith({ mode: 'Auto' })];
  const { unmount } = show(scheduled);
  expect(screen.getByTestId(CONVERSATION_LIST_HEADER_TEST_ID).textContent).toBe('Conversations');
  expect(
    screen.getByText('Only conversations that you start yourself are listed here.'),
  ).toBeTruthy();
  unmount();

  show(scheduled, NO_BAND);
  expect(screen.getByTestId(EMPTY_CONVERSATION_LIST_TEST_ID).textContent).toBe('');
});

test("today's moments begin with the latest, those of another day with the first", () => {
  const time = DateTime.now();
  const moment = (sessionId: string) =>
    tellMoment({
      sessionId,
      baseDescriptor: 'glad',
      notableDescriptors: [],
      startTime: time,
      endTime: time,
      utterances: [],
      notableUtteranceIndices: [],
      segmentPEBin: 0,
      durationMillis: 0,
    });
  const moments = [moment('a'), moment('deleted'), moment('b')];
  const sessions = [sessionWith({ id: 'a' }), sessionWith({ id: 'b' })];
  const orderOn = (day: DateTime) =>
    renderHook(() =>
      useOrderedNotableMoments(moments, createTimeWindow('D', day), sessions),
    ).result.current.map(({ sessionId }) => sessionId);

  expect(orderOn(time)).toEqual(['b', 'a']);
  expect(orderOn(time.minus({ days: 1 }))).toEqual(['a', 'b']);
});
