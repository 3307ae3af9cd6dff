import { act, render, screen } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { createAudioControl } from '../audio';
import {
  BraskPreviewComponent,
  BraskSessionEndComponent,
  NetworkIssueModal,
  PoseVerificationComponent,
} from './index';

const audioControl = createAudioControl();

beforeEach(() => void vi.useFakeTimers());

/**
 * Lets time pass in small steps, as what is drawn after one event decides what the next one does.
 */
async function pass(seconds: number) {
  for (let left = seconds * 10; left > 0; left -= 1) {
    await act(() => vi.advanceTimersByTimeAsync(100));
  }
}

function listen() {
  const heard: string[] = [];
  return { heard, hear: (name: string) => () => void heard.push(name) };
}

function showPose(isPoseVerified: boolean) {
  const { heard, hear } = listen();
  const draw = (isVerified: boolean) => (
    <PoseVerificationComponent
      isPoseVerified={isVerified}
      onPoseVerified={hear('verified')}
      onHelpShown={hear('helped')}
      onLongUserIdle={hear('idled')}
      onCancelPress={hear('cancelled')}
      onBackToSetup={hear('setup')}
      audioControl={audioControl}
    />
  );
  const { rerender } = render(draw(isPoseVerified));
  return { heard, see: (isVerified: boolean) => rerender(draw(isVerified)) };
}

test('a pose counts once it has held without a break, and then nothing can undo it', async () => {
  const { heard, see } = showPose(true);
  await pass(1.5);
  see(false);
  await pass(0.5);
  see(true);
  await pass(2.2);
  see(false);
  await pass(1);
  expect(heard).toEqual([]);
  await pass(90);
  expect(heard).toEqual(['verified']);
});

test('who stands wrong is helped, and gives up the place after a minute', async () => {
  const { heard, see } = showPose(false);
  await pass(15.2);
  screen.getByText("We can't see all of you");
  screen.getByRole('button', { name: 'See the set-up again' }).click();
  expect(heard).toEqual(['helped', 'setup']);

  // People who step into the picture at the last moment aren't sent away.
  await pass(44);
  see(true);
  await pass(1.5);
  expect(heard).toHaveLength(2);
  see(false);
  await pass(0.2);
  expect(heard.slice(2)).toEqual(['idled']);
  await pass(60);
  expect(heard).toHaveLength(3);
});

type PreviewProps = ComponentProps<typeof BraskPreviewComponent>;

async function playGuide(props: Partial<PreviewProps>) {
  const { heard, hear } = listen();
  const positions: number[] = [];
  render(
    <BraskPreviewComponent
      videoUri={mediaAddresses.clip('overhead-reach', 12)}
      title="Overhead reach"
      audioControl={audioControl}
      videoNumber={0}
      startRecordingSecs={6}
      restartedAfterInterruption={false}
      bigCountdownValue={3}
      showLastFrameImage={false}
      onProgress={(seconds) => void positions.push(seconds)}
      onEnd={hear('ended')}
      onError={hear('failed')}
      {...props}
    />,
  );
  /** The big numbers as they first showed, with the video's time in seconds. */
  const shown: [number: string, second: number][] = [];
  async function watch(seconds: number) {
    for (let left = seconds * 10; left > 0; left -= 1) {
      await pass(0.1);
      const number = screen.queryByTestId('bigCountdownViewValue')?.textContent ?? '';
      if (number !== (shown.at(-1)?.[0] ?? ''))
        shown.push([number, Math.round(positions.at(-1) ?? 0)]);
    }
  }
  return { heard, shown, positions, watch };
}

test.each([
  [
    6,
    [
      ['3', 3],
      ['2', 4],
      ['1', 5],
      ['', 6],
    ],
  ],
  // The video has no time for more numbers.
  [
    2,
    [
      ['1', 1],
      ['', 2],
    ],
  ],
  [0, []],
])('with a film from second %i on, the count ends there', async (startRecordingSecs, expected) => {
  const { heard, shown, watch } = await playGuide({ startRecordingSecs });
  await watch(14);
  expect(shown).toEqual(expected);
  expect(heard).toEqual(['ended']);
});

test('an exercise that begins again waits until the person is ready', async () => {
  const { shown, positions, watch } = await playGuide({ restartedAfterInterruption: true });
  await watch(3.5);
  screen.getByText('STARTING AGAIN');
  expect(positions).toEqual([]);
  await watch(3);
  expect(screen.queryByText('STARTING AGAIN')).toBeNull();
  expect(shown.map(([number]) => number)).toEqual(['3', '2', '1', '']);
  expect(positions.length).toBeGreaterThan(0);
});

test('the end says how far the films are, and is over only after the session', async () => {
  const { heard, hear } = listen();
  const draw = (props: Partial<ComponentProps<typeof BraskSessionEndComponent>>) => (
    <BraskSessionEndComponent
      uploadedVideoCount={2}
      totalVideoCount={4}
      sessionPhase="running"
      isOnline
      onAnimationCompleted={hear('over')}
      onDelete={hear('deleted')}
      {...props}
    />
  );
  const { rerender } = render(draw({}));
  screen.getByText('Sending your exercises: 2 of 4');
  act(() => screen.getByRole('button', { name: 'Delete what was filmed' }).click());
  act(() => screen.getByRole('button', { name: 'Keep them' }).click());
  expect(heard).toEqual([]);
  rerender(draw({ isOnline: false }));
  screen.getByText(/^You're offline/);
  rerender(draw({ sessionPhase: 'ending', uploadedVideoCount: 4 }));
  await pass(30);
  expect(heard).toEqual([]);
  rerender(draw({ sessionPhase: 'ended', uploadedVideoCount: 4 }));
  await pass(5);
  expect(heard).toEqual(['over']);
});

test('without a network the person decides, unless it comes back by itself', async () => {
  simulatedPhone.network.goOffline();
  const { heard, hear } = listen();
  function Page() {
    const [isOpen, setIsOpen] = useState(true);
    return (
      <NetworkIssueModal
        visible={isOpen}
        onTryAgain={() => {
          hear('again')();
          setIsOpen(false);
        }}
        onClose={hear('left')}
      />
    );
  }
  render(<Page />);
  await pass(1);
  screen.getByRole('button', { name: 'End the assessment' }).click();
  simulatedPhone.network.goOnline();
  await pass(1);
  simulatedPhone.network.goOffline();
  simulatedPhone.network.goOnline();
  await pass(1);
  expect(heard).toEqual(['left', 'again']);
});
