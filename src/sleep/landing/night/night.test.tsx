import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  createHypnogramStageConfigs,
  lightDisturbanceColor,
  LightDisturbancesDayGraphWithPopover,
  type WakeStagePage,
} from '.';
import type { SleepStage, SleepStageInterval, TimeInterval } from '../../data/summary';
import { createEnvironmentalIntervalTouchHandlers } from './environmentalIntervalTouches';
import {
  positionLightDisturbances,
  type PositionedLightDisturbanceInterval,
} from './positionLightDisturbances';

const { core500, core600, core900, space300, space400, space500, tropical300 } = colors;

test.each<[SleepStage[] | undefined, WakeStagePage | undefined, string[], string[]]>([
  [undefined, undefined, [tropical300, tropical300, core600], [space500, space300, space400]],
  [[], undefined, [tropical300, tropical300, core600], [space500, space300, space400]],
  [['REM'], undefined, [core500, core500, core500], [space500, core500, core500]],
  [['Wake'], 'TimeToSleep', [core900, core500, core500], [core500, core500, core500]],
  [['Wake'], 'TimeAwake', [tropical300, tropical300, core500], [core500, core500, core500]],
])('with %j highlighted on "%s" the others are grey', (highlighted, page, wakeColors, others) => {
  const [wake, ...sleep] = createHypnogramStageConfigs(highlighted, page);

  expect([wake?.intervalColor, wake?.blipColor, wake?.muteColor]).toEqual(wakeColors);
  expect(sleep.map(({ intervalColor }) => intervalColor)).toEqual(others);
});

test.each<[SleepStage[], string[]]>([
  [[], [tropical300, space400]],
  [['Wake'], [tropical300, core500]],
  [['Asleep'], [core500, space400]],
])('a night without stages has two lanes, with %j highlighted', (highlighted, expected) => {
  const lanes = createHypnogramStageConfigs(highlighted, undefined, true);
  expect(lanes.map(({ intervalColor }) => intervalColor)).toEqual(expected);
});

const at = (time: string) => `2025-06-${time < '12' ? 13 : 12}T${time}:00+02:00`;
const times = (start: string, end: string): TimeInterval => ({
  startTime: at(start),
  endTime: at(end),
});
const stage = (name: SleepStage, start: string, end: string): SleepStageInterval => ({
  stage: name,
  ...times(start, end),
});

/** A night of eight hours. */
const NIGHT = {
  intervals: [
    stage('Wake', '23:00', '23:30'),
    stage('Light', '23:30', '01:00'),
    stage('Deep', '01:00', '03:00'),
    stage('REM', '03:00', '07:00'),
  ],
  blips: [stage('Wake', '02:00', '02:04')],
};

test('a light has the colour of its longest stage, and is cut to the night', () => {
  const lights = [
    times('22:00', '22:30'),
    times('22:30', '23:20'),
    times('00:30', '01:20'),
    times('02:00', '02:04'),
    times('06:00', '07:30'),
    times('04:00', 'never'),
  ];
  const positioned = positionLightDisturbances(lights, NIGHT, [40, 840]);

  expect(positioned.map((light) => [light.startX, light.endX, light.stageColor])).toEqual([
    [40, expect.closeTo(73.3, 1), tropical300],
    [190, expect.closeTo(273.3, 1), space300],
    [340, expect.closeTo(346.7, 1), tropical300],
    [740, 840, space500],
  ]);
  expect(positioned[0]).toMatchObject({ startTimeIso: '2025-06-12T21:00:00.000Z' });
  expect(positionLightDisturbances(lights, { intervals: [], blips: [] }, [0, 800])).toEqual([]);
});

const span = (startX: number, endX: number): PositionedLightDisturbanceInterval => ({
  startX,
  endX,
  startTimeIso: '',
  endTimeIso: '',
  startTimeMs: 0,
  endTimeMs: 0,
  stageColor: '',
});

/** Touches the first place and moves to the others. Gives the last place that was asked for. */
function follow(intervals: PositionedLightDisturbanceInterval[], ...places: [number, number][]) {
  const request = vi.fn();
  const handlers = createEnvironmentalIntervalTouchHandlers(intervals, request);
  for (const [index, [pageX, pageY]] of places.entries()) {
    const event: unknown = { currentTarget: 0, nativeEvent: { pageX, pageY } };
    const handle = index === 0 ? handlers.onResponderGrant : handlers.onResponderMove;
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- These are all that it reads.
    handle?.(event as never);
  }
  return { request, handlers };
}

test.each([
  ['of two that overlap, the first', [span(0, 50), span(40, 90)], 45, 0, 45],
  ['a narrow one from beside it', [span(100, 105)], 112, 0, 105],
  ['a wide one only from within', [span(0, 50)], 55, undefined, undefined],
  ['of two as near, the first', [span(100, 104), span(110, 114)], 107, 0, 104],
] as const)('a finger picks %s', (_rule, intervals, x, index, shownAt) => {
  const { request } = follow([...intervals], [x, 0]);
  const lightDisturbanceInterval = index === undefined ? undefined : intervals[index];
  expect(request.mock.lastCall?.[0]).toEqual(
    lightDisturbanceInterval && { x: shownAt, lightDisturbanceInterval },
  );
});

test.each([
  [20, false],
  [-20, false],
  [21, true],
  [-21, true],
])('after %i points up or down the page may scroll: %s', (travel, yields) => {
  const { request, handlers } = follow([span(0, 50)], [10, 300], [12, 300 + travel]);
  request.mockClear();

  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- It reads no event.
  expect(handlers.onResponderTerminationRequest?.(undefined as never)).toBe(yields);
  expect(request).toHaveBeenCalledTimes(yields ? 1 : 0);
});

const popover = () => screen.queryByTestId('hypnogram-popover')?.textContent;

test('a touch tells when the light was on, until the page closes it or shows another night', async () => {
  const setRequestDismiss = vi.fn<(dismiss: () => void) => void>();
  const graphOf = (...lights: TimeInterval[]) => (
    <LightDisturbancesDayGraphWithPopover
      testID="graph"
      environmentalData={{ intervals: lights }}
      hypnogramData={{ ...NIGHT }}
      intervalColor={lightDisturbanceColor}
      shouldShowAwakeGraph
      setRequestDismiss={setRequestDismiss}
    />
  );
  const { rerender } = render(graphOf(times('01:00', '03:00')));
  const graph = screen.getByTestId('graph');
  expect(graph.getAttribute('aria-label')).toMatch(/^Light on: 1:00\sAM – 3:00\sAM$/);
  await waitFor(() => expect(graph.querySelector('svg')?.getAttribute('width')).toBe('390'));
  const touch = () => fireEvent.mouseDown(graph, { clientX: 390 / 2 - 40, buttons: 1 });

  touch();
  expect(popover()).toBe('1:00a - 3:00aLight on2 h');
  rerender(graphOf(times('01:00', '03:00')));
  expect(popover()).toBeDefined();
  act(() => setRequestDismiss.mock.lastCall?.[0]());
  expect(popover()).toBeUndefined();

  touch();
  rerender(graphOf());
  expect(popover()).toBeUndefined();
  expect(graph.getAttribute('aria-label')).toBe('No light was on');
});
