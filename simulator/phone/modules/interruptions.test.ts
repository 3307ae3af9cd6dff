import { expect, test } from 'vitest';

import { aiwNativeEvents } from '#native';

import { simulatedPhone } from '../simulatedPhone';

const { call, interruptions, platform } = simulatedPhone;

test('a call and its sound are told of in either order, and so is all else that sounds', () => {
  const heard: string[] = [];
  for (const [name, listen] of Object.entries(aiwNativeEvents)) listen(() => heard.push(name));
  const take = () => heard.splice(0);

  call.ring();
  call.decline();
  expect(take()).toEqual([
    'callIncoming',
    'audioInterruptStarted',
    'callDisconnected',
    'audioInterruptEnded',
  ]);
  call.ring('audio first');
  call.answer();
  call.hangUp();
  expect(take()).toEqual([
    'audioInterruptStarted',
    'callIncoming',
    'callConnected',
    'audioInterruptEnded',
    'callDisconnected',
  ]);

  interruptions.resetMediaService();
  platform.set('ios');
  interruptions.resetMediaService();
  interruptions.pullOutHeadphones();
  interruptions.soundAlarm();
  interruptions.stopAlarm();
  interruptions.heatUp('serious');
  expect(take()).toEqual([
    'mediaServiceReset',
    'oldAudioDeviceDisconnected',
    'audioInterruptStarted',
    'audioInterruptEnded',
    'thermalStateChanged',
  ]);
});
