import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Endpoint, OrvelSettingsApiError, WakeLightSettingsApiError } from '#bedside/alarms';
import type { AlarmTone } from '#bedside/contract';
import { PageFocusContext } from '#platform/analytics';
import { setClient } from '#platform/media-metadata';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { RivuzeSlider } from './RivuzeSlider';
import {
  getErrorType,
  mapOrvelSettingsApiErrorToSettingsErrorType,
  mapWakeLightSettingsApiErrorToSettingsErrorType,
  SettingsApiErrorType,
  showAlarmSettingsConfirmationErrorToast,
} from './settingsErrors';
import { AlarmVolumeSettingsItem, SmartAlarmSettingsItem } from './settingsItems';
import { ToneSelection } from './ToneSelection';

const { analytics, devices, video } = simulatedPhone;

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

describe('a slider', () => {
  const draw = (value: number, isLoading = false, onSlidingComplete = vi.fn()) => (
    <RivuzeSlider
      minimumValue={10}
      maximumValue={100}
      value={value}
      isLoading={isLoading}
      onSlidingComplete={onSlidingComplete}
      localizedText="Alarm volume"
      titleAffix="%"
    />
  );
  const slider = () => screen.getByRole<HTMLInputElement>('slider', { name: 'Alarm volume' });

  test('sends once it’s let go, and goes back if the change fails', () => {
    const onSlidingComplete = vi.fn();
    const { rerender } = render(draw(40, false, onSlidingComplete));
    fireEvent.change(slider(), { target: { value: 60 } });
    expect(screen.getByText('60')).toBeTruthy();
    expect(onSlidingComplete).not.toHaveBeenCalled();
    fireEvent.pointerUp(slider());
    expect(onSlidingComplete.mock.calls).toEqual([[60]]);

    rerender(draw(40, true));
    expect(slider().value).toBe('60');
    expect(slider().getAttribute('aria-disabled')).toBe('true');
    rerender(draw(40));
    expect(slider().value).toBe('40');
    expect(screen.getByText('40')).toBeTruthy();
  });

  test('stays where it was put if the change succeeds', () => {
    const { rerender } = render(draw(40));
    fireEvent.change(slider(), { target: { value: 60 } });
    fireEvent.pointerUp(slider());
    rerender(draw(40, true));
    rerender(draw(60));
    expect(slider().value).toBe('60');
  });
});

test('what couldn’t be read has no value, and can’t be changed', () => {
  render(
    <>
      <AlarmVolumeSettingsItem value={100} onChange={vi.fn()} isDisabled />
      <SmartAlarmSettingsItem value={false} onChange={vi.fn()} isDisabled />
    </>,
  );
  expect(screen.getByRole('slider').getAttribute('aria-disabled')).toBe('true');
  expect(screen.getByRole('switch').getAttribute('aria-disabled')).toBe('true');
  expect(screen.queryByText('100')).toBeNull();
});

describe('the alarm’s sound', () => {
  let endpoint: Endpoint;
  beforeEach(() => {
    simulatedPhone.reset({ signedIn: true });
    setClient();
    endpoint = Endpoint.of(devices.add());
  });

  const page = (isInFront: boolean, onSelect: (tone: AlarmTone) => void = vi.fn()) => (
    <PageFocusContext value={isInFront}>
      <ToneSelection endpoint={endpoint} onSelect={onSelect} alarmOperationType="create" />
    </PageFocusContext>
  );
  const draw = (onSelect?: (tone: AlarmTone) => void) => render(page(true, onSelect));
  const playing = () =>
    video
      .players()
      .filter(({ status }) => status === 'playing')
      .map(({ uri }) => uri);

  test('is chosen by ear: one sample silences the other', async () => {
    const onSelect = vi.fn();
    draw(onSelect);
    press(/^Select tone/);
    fireEvent.click(await screen.findByRole('radio', { name: 'Daybreak' }));
    expect(analytics.events('IMPRESSION').at(-1)?.attributes).toMatchObject({
      objectName: 'create-set-tone-modal-open',
      objectValue: 'Select tone',
    });

    await expect.poll(playing).toHaveLength(1);
    const [sample] = playing();
    fireEvent.click(screen.getByRole('radio', { name: 'Tide' }));
    await expect.poll(playing).not.toContain(sample);
    await expect.poll(playing).toHaveLength(1);
    expect(onSelect.mock.calls.map(([tone]) => tone.displayName)).toEqual(['Daybreak', 'Tide']);

    press('Got it');
    await expect.poll(playing).toEqual([]);
  });

  test('falls silent when another page covers its own, also for later', async () => {
    const { rerender } = draw();
    press(/^Select tone/);
    fireEvent.click(await screen.findByRole('radio', { name: 'Daybreak' }));
    await expect.poll(playing).toHaveLength(1);

    rerender(page(false));
    await expect.poll(() => screen.queryByRole('radio')).toBeNull();
    rerender(page(true));
    expect((await screen.findAllByRole('radio')).length).toBe(5);
    expect(playing()).toEqual([]);
  });

  test('can’t be chosen while the tones are missing, and another try gets them', async () => {
    const service = simulatedCloud.service('sayra');
    service.refuse(503);
    draw();
    press(/^Select tone/);
    expect(await screen.findByText('Failed to get alarm tones. Please try again.')).toBeTruthy();
    expect(analytics.events('IMPRESSION')).toEqual([]);

    service.recover();
    press('Try again');
    expect(await screen.findAllByRole('radio')).toHaveLength(5);
  });

  test('has a video, which begins at a touch and is over when its sheet closes', async () => {
    draw();
    press('About Alarm sound');
    press(/^watch brenna/i);
    fireEvent.click(
      await screen.findByRole('button', { name: 'Play "Use Sayra with Orvel Solvy"' }),
    );
    await expect.poll(playing).toHaveLength(1);

    fireEvent.click(screen.getByTestId('videoModalSubmitButton'));
    await expect
      .poll(() => analytics.events('INTERACTION').at(-1)?.attributes)
      .toMatchObject({ objectName: 'create-tone-video-info-close', objectValue: 'Got it' });
    await expect.poll(playing).toEqual([]);
  });
});

const { DeviceNotReachable, UnactionableError, UnknownError } = SettingsApiErrorType;

test.each([
  ['BAD_REQUEST', DeviceNotReachable, UnactionableError],
  ['DEVICE_UNREACHABLE', UnknownError, DeviceNotReachable],
  ['INVALID_DURATION', UnactionableError, UnknownError],
  ['INTERNAL_SERVER_ERROR', UnactionableError, UnactionableError],
  [undefined, UnknownError, UnknownError],
])('%s from the lighting service is %i, from the settings %i', (reason, lighting, settings) => {
  expect(
    mapWakeLightSettingsApiErrorToSettingsErrorType(new WakeLightSettingsApiError('', reason)),
  ).toBe(lighting);
  expect(mapOrvelSettingsApiErrorToSettingsErrorType(new OrvelSettingsApiError('', reason))).toBe(
    settings,
  );
});

test('a toast names what the alarms didn’t get', () => {
  showAlarmSettingsConfirmationErrorToast(
    'SLEEP_TRACKING',
    getErrorType('addToFutureAlarms', 1),
    '7:00 AM',
  );
  expect(toastApi.get().toast.at(-1)).toMatchObject({
    toastID: 'SLEEP_TRACKING_alarm_settings_confirmation_error_toast',
    text: 'Failed to apply Smart Alarm to 7:00 AM alarm. Please try again.',
  });
});
