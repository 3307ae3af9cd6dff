/*
 * Keeps two records for each person, one for the voice profile and one for the tone settings. A
 * person without stored data starts with no profile, no sounds, no windows and the frequency
 * 'highFreq'.
 */
import type { AdcScheduleFrequency, AdcTimeWindow } from '#native';

import { personState } from './person';

interface VoiceMemory {
  hasProfile: boolean;
  /** How many readings of prompts are kept as sound. */
  promptSounds: number;
}

interface ToneSettings {
  isCalendarSyncOn: boolean;
  excludedCalendars: readonly string[];
  windows: readonly AdcTimeWindow[];
  frequency: AdcScheduleFrequency;
}

export const voiceMemory = personState<VoiceMemory>('phone.voices', () => ({
  hasProfile: false,
  promptSounds: 0,
}));

export const toneSettings = personState<ToneSettings>('phone.toneSettings', () => ({
  isCalendarSyncOn: false,
  excludedCalendars: [],
  windows: [],
  frequency: 'highFreq',
}));
