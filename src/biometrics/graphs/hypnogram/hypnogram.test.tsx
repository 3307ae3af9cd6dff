import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { calculateEditableHypnogramWidth, RivuzeEditableHypnogramClass } from '#biometrics/graphs';

import { EDGE_WIDTH } from './measures';

const stages = [{ stage: 'Asleep', title: 'Asleep', intervalColor: 'blue' }];
const interval = (startTime: string, endTime: string) => ({ stage: 'Asleep', startTime, endTime });
const FIRST_HALF = interval('2025-06-12T23:00', '2025-06-13T03:00');
const SECOND_HALF = interval('2025-06-13T03:00', '2025-06-13T07:00');

/** In a graph of the whole night, one point is two minutes. */
function edit(intervals = [FIRST_HALF, SECOND_HALF]) {
  const heard: string[] = [];
  const editor = (shown: typeof intervals) => (
    <RivuzeEditableHypnogramClass
      hypnogramWidth={240}
      swimLaneWidth={240}
      stages={stages}
      data={{ intervals: shown }}
      onGrabberIntervalChanged={({ startTime, endTime }) =>
        heard.push(`${startTime.toFormat('T')}-${endTime.toFormat('T')}`)
      }
      editableHypnogramMetrics={{
        onLeftHandleDragInteractionEvent: () => heard.push('drag left'),
        onLeftHandleDropInteractionEvent: () => heard.push('drop left'),
        onRightHandleDragInteractionEvent: () => heard.push('drag right'),
        onRightHandleDropInteractionEvent: () => heard.push('drop right'),
      }}
    />
  );
  const { rerender } = render(editor(intervals));
  return { heard, show: (next: typeof intervals) => rerender(editor(next)) };
}

const handle = (side: 'Start' | 'End') => screen.getByRole('button', { name: new RegExp(side) });
const readTimes = () => screen.getAllByText(/^\d+:\d\d[ap]$/).map((time) => time.textContent);

/** Gives the times as they read before the finger lets go. */
function drag(side: 'Start' | 'End', distance: number) {
  fireEvent.mouseDown(handle(side), { clientX: 500, buttons: 1 });
  fireEvent.mouseMove(handle(side), { clientX: 500 + distance, buttons: 1 });
  const times = readTimes();
  fireEvent.mouseUp(handle(side));
  return times;
}

test('Android takes no finger on a handle for one that swipes back', () => {
  const besideNight = (320 - calculateEditableHypnogramWidth(320)) / 2;
  expect(besideNight - EDGE_WIDTH).toBeGreaterThanOrEqual(30);
});

test('the times follow the grabbers, and each drop tells the interval', () => {
  const { heard } = edit();

  expect(drag('Start', 20)).toEqual(['11:40p', '7:00a']);
  expect(drag('End', -45)).toEqual(['11:40p', '5:30a']);
  expect(heard.join(', ')).toBe(
    'drag left, drop left, 23:40-07:00, drag right, drop right, 23:40-05:30',
  );
});

test('a grabber passes neither the other nor the end of the night', () => {
  const { heard } = edit();

  expect(drag('Start', -30)).toEqual(['11:00p', '7:00a']);
  expect(heard).toEqual(['drag left', 'drop left']);
  drag('End', -120);
  expect(drag('Start', 400)).toEqual(['2:55a', '3:00a']);
  expect(drag('End', -400)).toEqual(['2:55a', '3:00a']);
  expect(drag('End', 400)).toEqual(['2:55a', '7:00a']);
});

test('the arrow keys move a grabber, and only another night takes that back', () => {
  const { heard, show } = edit();
  fireEvent.keyDown(handle('Start'), { key: 'ArrowRight' });
  expect(heard).toEqual(['23:05-07:00']);

  show([FIRST_HALF, SECOND_HALF]);
  screen.getByRole('button', { name: 'Start of sleep, 11:05 PM' });
  expect(screen.getAllByTestId('hypnogram-tick')).toHaveLength(9);

  show([FIRST_HALF]);
  expect(readTimes()).toEqual(['11:00p', '3:00a']);
  expect(screen.queryByTestId('hypnogram-tick')).toBeNull();

  show([]);
  expect(screen.queryByRole('button')).toBeNull();
});
