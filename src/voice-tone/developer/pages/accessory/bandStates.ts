import {
  getBooleanState,
  getIntState,
  setBooleanState,
  setIntState,
  type Accessory,
} from '#connectivity/accessory';

/** The band's states that belong to tone. */
export const TONE_STATES = [
  { name: 'AudioCaptureOngoing', label: 'Ongoing', type: 'boolean' },
  { name: 'AudioCaptureIntended', label: 'Intended', type: 'boolean' },
  { name: 'AudioCapturePossible', label: 'Possible', type: 'integer' },
  { name: 'BiomarkerCadence', label: 'Cadence', type: 'integer' },
  { name: 'ExternalMicrophoneEnabled', label: 'Microphone', type: 'boolean' },
] as const;

export type ToneState = (typeof TONE_STATES)[number];

export const readState = (band: Accessory, state: ToneState): Promise<boolean | number> =>
  state.type === 'integer' ? getIntState(band, state.name) : getBooleanState(band, state.name);

/** Sends a state to the band. The value is the typed text. */
export async function writeState(band: Accessory, state: ToneState, text: string): Promise<void> {
  if (state.type === 'integer') {
    const isNumber = /^\d+$/.test(text);
    if (isNumber && (await setIntState(band, state.name, Number(text), {}))) return;
    throw new Error(`The band doesn't accept "${text}".`);
  }
  if (text !== 'true' && text !== 'false') throw new Error(`${state.name} is "true" or "false".`);
  await setBooleanState(band, state.name, text === 'true');
}
