import { act, render, screen } from '@testing-library/react';
import { type ReactNode, StrictMode } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { PageFocusContext } from '#platform/analytics';
import { simulatedPhone } from '#simulator/phone';
import { FailureBanner } from '#ui/banners';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { ClockText, LiveRegion, RivuzeText } from '#ui/text';

const { platform, screenReader } = simulatedPhone;

/** Draws several elements one after another, and returns the announcements of each. */
async function hear(...drawings: ReactNode[]) {
  const { rerender } = render(null);
  const heard: (readonly string[])[] = [];
  for (const drawing of drawings) {
    const before = screenReader.announcements().length;
    rerender(<StrictMode>{drawing}</StrictMode>);
    await act(() => vi.advanceTimersByTimeAsync(1000));
    heard.push(screenReader.announcements().slice(before));
  }
  return heard;
}

describe.each(['android', 'ios'] as const)('on %s', (system) => {
  beforeEach(() => {
    vi.useFakeTimers();
    platform.set(system);
  });

  test('an alert is said when it appears, when it changes, and when it comes again', async () => {
    const alert = (text?: string) => text && <RivuzeText role="alert">{text}</RivuzeText>;

    expect(
      await hear(
        alert(),
        alert('Not saved'),
        alert('Not saved'),
        alert('NO SPACE'),
        alert(),
        alert('Not saved'),
      ),
    ).toEqual([[], ['Not saved'], [], ['No space'], [], ['Not saved']]);
  });

  test('a shown date is said only once it has changed', async () => {
    const date = (day: number) => (
      <RivuzeText aria-live="polite">
        June <RivuzeText>{day}</RivuzeText>
      </RivuzeText>
    );

    expect(await hear(date(12), date(13))).toEqual([[], ['June 13']]);
  });

  test('what appears together is said in one go, and the rest of a region stays silent', async () => {
    const workout = (isPaused: boolean) => (
      <LiveRegion role="status">
        {isPaused && <RivuzeText>Paused</RivuzeText>}
        {isPaused && <RivuzeText>Your band is away.</RivuzeText>}
        <RivuzeText aria-live="off">{isPaused ? '0:12' : '0:11'}</RivuzeText>
      </LiveRegion>
    );

    expect(await hear(workout(false), workout(true))).toEqual([[], ['Paused. Your band is away.']]);
  });

  test('a countdown is said only where it asks for that', async () => {
    const countdown = (seconds: number) => (
      <>
        <LiveRegion aria-live="assertive">
          <RivuzeText>{seconds}</RivuzeText>
          <RivuzeText>Get ready...</RivuzeText>
        </LiveRegion>
        <RivuzeText>{`0:0${seconds}`}</RivuzeText>
      </>
    );

    expect(await hear(countdown(3), countdown(2), countdown(1))).toEqual([
      ['3. Get ready...'],
      ['2'],
      ['1'],
    ]);
  });

  test('a covered page speaks once it is in front', async () => {
    const page = (isInFront: boolean) => (
      <PageFocusContext value={isInFront}>
        <RivuzeText role="alert">Not saved</RivuzeText>
      </PageFocusContext>
    );

    expect(await hear(page(false), page(true), page(false), page(true))).toEqual([
      [],
      ['Not saved'],
      [],
      [],
    ]);
  });

  test('a missing network stays what a page has failed for, also when it’s back', async () => {
    simulatedPhone.network.goOffline();
    const page = <RivuzeFullPageErrorMessage onPressTryAgain={() => {}} />;
    expect(await hear(page)).toEqual([[expect.stringMatching(/^You're offline/)]]);

    act(() => simulatedPhone.network.goOnline());
    await act(() => vi.advanceTimersByTimeAsync(1000));
    expect(screenReader.announcements()).toHaveLength(1);
    screen.getByText("You're offline");
  });

  test('a failed page and a banner say what is wrong', async () => {
    const page = <RivuzeFullPageErrorMessage title="No recipes" text="Try again later." />;
    const banner = (
      <FailureBanner bannerID="plan" text="The plan may be old" onTryAgain={() => {}} />
    );

    expect(await hear(page, banner)).toEqual([
      ['No recipes. Try again later.'],
      ['The plan may be old. Try again.'],
    ]);
  });
});

test('a running time is read from the view around it, as VoiceOver stops for each changed text', () => {
  render(<ClockText aria-label="12 seconds">0:12</ClockText>);
  screen.getByRole('timer', { name: '12 seconds' });
  expect(screen.getByText('0:12').getAttribute('aria-hidden')).toBe('true');
});
