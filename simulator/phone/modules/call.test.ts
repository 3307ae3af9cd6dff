import { expect, test } from 'vitest';

import { onAppStateChange, onCallConnected, onCallIncoming, onNotificationEnded } from '#native';

import { simulatedPhone } from '../simulatedPhone';

const { call, interruptions } = simulatedPhone;

test('a call covers the application only once it is answered, and its end is told', () => {
  const heard: string[] = [];
  onCallIncoming(() => heard.push('incoming'));
  onCallConnected(() => heard.push('connected'));
  onNotificationEnded(() => heard.push('ended'));
  onAppStateChange((state) => heard.push(state));

  call.ring();
  call.decline();
  expect(heard.splice(0)).toEqual(['incoming', 'ended']);
  call.ring();
  call.answer();
  call.hangUp();
  expect(heard.splice(0)).toEqual(['incoming', 'connected', 'background', 'ended', 'active']);
  interruptions.stopAlarm();
  expect(heard).toEqual(['ended']);
});
