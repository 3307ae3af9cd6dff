import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { createTimeWindow } from '#platform/relative-time';
import { simulatedPhone } from '#simulator/phone';

import { NightHelp, SleepLandingGraphArea } from '.';
import { EMPTY_SLEEP_GRAPH_DATA, type SleepArchitecture } from '../../data/summary';
import { weekWith } from '../../data/summary/summary.fixtures';
import { NullStateChart } from './empty/NullStateChart';

type AreaProps = ComponentProps<typeof SleepLandingGraphArea>;

const NONE = { featureStatus: 'Available', value: null } as const;

const areaWith = (props: Partial<AreaProps>) => (
  <SleepLandingGraphArea
    timeWindow={createTimeWindow('W')}
    sleepSummarySchema={null}
    isLoading={false}
    sleepArchitecture={null}
    heroGraphDataFeature={NONE}
    renderState="complex"
    showProcessingAnimation={false}
    setParentViewResponderCallback={vi.fn()}
    setParentScrollViewEnabled={vi.fn()}
    {...props}
  />
);

const NIGHT: SleepArchitecture = {
  isSimplifiedSession: false,
  intervals: [
    { stage: 'Light', startTime: '2025-06-12T23:00+02:00', endTime: '2025-06-13T07:00+02:00' },
  ],
  blips: [],
};
const SCORES = [1, 2, 3].map((x) => ({ x, y: x === 2 ? 80 : null }));
const WEEK = weekWith(
  '2025-06-12',
  {},
  {
    graphData: {
      ...EMPTY_SLEEP_GRAPH_DATA,
      SleepDurationDataPoints: {
        featureStatus: 'Available',
        value: [{ startTime: '2025-06-12', value: 7 * 3_600_000 }],
      },
    },
  },
);

test.each<[string, Partial<AreaProps>, () => HTMLElement]>([
  ['its stages', { sleepArchitecture: NIGHT }, () => screen.getByRole('slider')],
  [
    'its stages while it is worked out anew',
    { sleepArchitecture: NIGHT, showProcessingAnimation: true },
    () => screen.getByRole('slider'),
  ],
  [
    'the scores',
    {
      heroGraphDataFeature: { featureStatus: 'Available', value: SCORES },
      sleepSummarySchema: WEEK,
    },
    () => screen.getByText('Sleep score'),
  ],
  [
    'the time asleep where the scores are switched off',
    { heroGraphDataFeature: { featureStatus: 'Unavailable' }, sleepSummarySchema: WEEK },
    () => screen.getByText('Time asleep'),
  ],
  ['why there is nothing', {}, () => screen.getByText(/It takes a band/)],
  ['that it is loading', { isLoading: true }, () => screen.getByRole('progressbar')],
  [
    'that the first night is being worked out',
    { showProcessingAnimation: true },
    () => screen.getByRole('progressbar'),
  ],
])('a period shows %s', async (_what, props, find) => {
  render(areaWith(props));

  await waitFor(find);
  const all = [
    ...screen.queryAllByRole('slider'),
    ...screen.queryAllByRole('progressbar'),
    ...screen.queryAllByText(/^Sleep score|^Time asleep|It takes a band/),
  ];
  expect(all).toEqual([find()]);
});

test("a week's graph has a title like activity's", () => {
  const heroGraphDataFeature = { featureStatus: 'Available', value: SCORES } as const;
  render(areaWith({ heroGraphDataFeature, sleepSummarySchema: WEEK }));
  const { textTransform } = getComputedStyle(screen.getByRole('heading', { name: 'Sleep score' }));
  expect(textTransform).toBe('uppercase');
});

test('the page can be scrolled again when the night goes while a finger is on it', () => {
  const setParentScrollViewEnabled = vi.fn();
  const { rerender } = render(areaWith({ sleepArchitecture: NIGHT, setParentScrollViewEnabled }));
  const graph = screen.getByRole('slider');
  fireEvent.mouseDown(graph, { clientX: 100, buttons: 1 });
  fireEvent.mouseMove(graph, { clientX: 150, buttons: 1 });
  expect(setParentScrollViewEnabled.mock.calls).toEqual([[false]]);

  rerender(areaWith({ setParentScrollViewEnabled }));
  expect(setParentScrollViewEnabled.mock.lastCall).toEqual([true]);
});

const isHelpOpen = () => screen.queryByText('Why sleep can be missing') !== null;

test.each([
  ['the sentence at 179', 179, false],
  ['the sentence at 180', 180, true],
  ['the sentence from the keyboard', 0, true],
  ['the link at 150', 150, true],
])('on a screen of 360, a press on %s opens the help: %s', (what, clientX, opens) => {
  render(<NullStateChart hasBand width={360} />, { wrapper: NightHelp });
  fireEvent.click(
    what.includes('link') ? screen.getByText('Something wrong?') : screen.getByRole('button'),
    { clientX },
  );
  expect(isHelpOpen()).toBe(opens);
});

/** Shows an empty graph to a person who may see their room's readings. */
function showEmptyGraph(...devices: ('band' | 'bedside device')[]) {
  simulatedPhone.reset({ signedIn: true, paired: devices.includes('band') });
  initializeDeviceInformationHandler(deviceInformationHandler);
  simulatedPhone.experiments.setTreatment('SLEEP_RIVUZE_427733', 'T1');
  if (devices.includes('bedside device')) simulatedPhone.devices.add();
  render(areaWith({}), { wrapper: NightHelp });
  return screen.findByTestId('troubleshooting-row');
}

test.each([
  ['band', /sleep from your band/, 'Something wrong?', /The battery ran low/],
  ['bedside device', /from your bedside device/, 'Learn more', /Wi-Fi/],
] as const)('who has a %s gets help with it', async (device, text, link, help) => {
  await showEmptyGraph(device);
  fireEvent.click(await screen.findByText(link));
  expect(screen.getByText(help)).toBeDefined();

  fireEvent.click(screen.getByText('Close'));
  await waitFor(() => expect(isHelpOpen()).toBe(false));
  expect(screen.getByText(text)).toBeDefined();
});

test('who has both is told so, and who has neither reads how to get a night', async () => {
  await showEmptyGraph('band', 'bedside device');
  await screen.findByText(/or sleep next to your bedside device/);
  expect(screen.queryByRole('button')).toBeNull();

  cleanup();
  await showEmptyGraph();
  await screen.findByText(/It takes a band that you wear in bed, or a bedside device/);
});

test.each([
  [true, /^Your band wasn't worn/, /The battery ran low/],
  [false, /^No sleep was recorded/, /Wi-Fi/],
])('who is not to see their room, with a band: %s, reads "%s"', async (paired, text, help) => {
  simulatedPhone.reset({ signedIn: true, paired });
  initializeDeviceInformationHandler(deviceInformationHandler);
  simulatedPhone.experiments.setTreatment('SLEEP_RIVUZE_427733', 'C');
  simulatedPhone.steps.silence('DeviceInformationStore.getDevices');
  render(areaWith({}), { wrapper: NightHelp });
  await screen.findByText(text);
  fireEvent.click(screen.getByText('Something wrong?'));
  expect(screen.getByText(help)).toBeDefined();
});
