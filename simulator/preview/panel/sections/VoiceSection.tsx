import { DateTime } from 'luxon';

import { simulatedHealthData } from '#simulator/cloud';
import { listAccounts, personsOf } from '#simulator/people';
import { moods, simulatedPhone } from '#simulator/phone';

import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Choice, Lines, Picker, Section, Switch } from '../controls';

const { toneSessionsOf } = simulatedHealthData;
const { authentication, band, screenReader, toneUploads, voice, voiceRecording } = simulatedPhone;

const SILENCE = 'nothing';
const MINUTES = ['1', '5', '60'];
const ANALYSIS_SECONDS = ['1', '10', '60'];

/** The application alone knows whether a band listens all day, but it asks the phone for hours. */
const WAKING_HOURS = {
  startTimeFromMidnightSecsLocal: 8 * 60 * 60,
  endTimeFromMidnightSecsLocal: 22 * 60 * 60,
};

/** Enrols the person as in an earlier run, so the application has to start anew to know of it. */
function enrol() {
  voice.enrol({ windows: [WAKING_HOURS] });
  simulatedApplication.startAgain();
}

const START_FAILURES = {
  'voice not ready': 'SPEAKER_EMBEDDING_GENERATION_IN_PROGRESS',
  'phone still busy': 'UNRELEASED_LIVE_MODE_RESOURCES',
} as const;

const clock = (time: number | string) => DateTime.fromJSDate(new Date(time)).toFormat('ccc HH:mm');
const count = (number: number, word: string) => `${number} ${word}${number === 1 ? '' : 's'}`;
const hour = (seconds: number) =>
  DateTime.fromObject({ hour: 0 }).plus({ seconds }).toFormat('HH:mm');

function listOnPhone(personId: string): string[] {
  const { hasProfile, promptSounds, settings, conversations, uploads } = voice.of(personId);
  return [
    ...(hasProfile ? ['voice profile'] : []),
    ...(promptSounds > 0 ? [`sound of ${count(promptSounds, 'prompt')}`] : []),
    ...(settings.windows.length > 0 ? [count(settings.windows.length, 'capture window')] : []),
    ...conversations.map(
      ({ start, mode, status, uploadState }) =>
        `${clock(start)}: ${mode}, ${status}, ${uploadState}`,
    ),
    ...(uploads.length > 0 ? [`${count(uploads.length, 'upload')} waiting`] : []),
  ];
}

function listOnBand(personId: string): string[] {
  const { profileOf, mustForget, windows, isAllDay, heard } = band.ear();
  if (profileOf !== personId) return [];
  return [
    mustForget ? 'voice profile, to be deleted at the next connection' : 'voice profile',
    ...(isAllDay ? ['listens all day'] : []),
    ...windows.map(
      (window) =>
        `listens from ${hour(window.startTimeFromMidnightSecsLocal)} to ${hour(window.endTimeFromMidnightSecsLocal)}`,
    ),
    ...heard.map(({ start }) => `${clock(start)}: conversation, not synced`),
  ];
}

/**
 * The panel shows no more conversations than this: months of them would keep it busy at each
 * change.
 */
const MOST_LINES = 20;

function listInService(personId: string): string[] {
  const sessions = toneSessionsOf(personId);
  const earlier = Math.max(0, sessions.length - MOST_LINES);
  return [
    ...(earlier > 0 ? [`${earlier} earlier`] : []),
    ...sessions
      .slice(earlier)
      .map(
        ({ session, version }) => `${clock(session.startTime)}: conversation, version ${version}`,
      ),
  ];
}

function PersonsVoice({ personId }: { personId: string }) {
  const places = {
    phone: listOnPhone(personId),
    band: listOnBand(personId),
    service: listInService(personId),
  };
  return Object.entries(places).map(([place, lines]) => (
    <div key={place} role="group" aria-label={`Voice on the ${place}`}>
      <p>On the {place}:</p>
      <Lines lines={lines} whenEmpty="Nothing." />
    </div>
  ));
}

function BandHearing() {
  const reason = band.deafBecause();
  const { isEnrolling } = band.ear();

  return (
    <>
      <p>{reason === null ? 'The band listens.' : `The band doesn't listen: ${reason}.`}</p>
      {isEnrolling && <p>The band listens for an enrolment.</p>}
      <Picker label="Minutes of talk" options={MINUTES}>
        {(minutes) => (
          <Picker label="Mood" options={[...moods]}>
            {(mood) => (
              <Actions>
                <Action
                  label="Talk near the band"
                  onPress={() =>
                    band.hear({
                      minutes: Number(minutes),
                      moods: moods.filter((one) => one === mood),
                    })
                  }
                />
              </Actions>
            )}
          </Picker>
        )}
      </Picker>
      <Switch
        label="Wearer asleep"
        isOn={band.isAsleep()}
        onChange={(isOn) => (isOn ? band.fallAsleep() : band.wakeUp())}
      />
    </>
  );
}

/** What phone, band and service hold of each person's voice. */
export function VoiceSection() {
  const persons = listAccounts().flatMap(({ id }) => personsOf(id));
  const current = persons.find(({ id }) => id === authentication.currentPersonId());
  const names = [...new Set([current, ...persons].flatMap((person) => person?.name ?? []))];

  return (
    <Section title="Voice" status={voiceRecording.isRunning() ? 'recording' : undefined}>
      <Picker label="Person" options={names}>
        {(name) => (
          <PersonsVoice personId={persons.find((person) => person.name === name)?.id ?? ''} />
        )}
      </Picker>
      <BandHearing />
      <Actions>
        <Action label="Enrol, and listen from 8 to 22" disabled={!current} onPress={enrol} />
        <Action label="Mumble the next prompt" onPress={() => voice.mumble()} />
        <Action label="Repeat the uploads" onPress={toneUploads.repeat} />
      </Actions>
      <Switch label="Profiles are valid" isOn={voice.isDistinct()} onChange={voice.setDistinct} />
      <Choice
        label="Said to the phone"
        options={[SILENCE, ...moods]}
        value={voiceRecording.speech().join(', ') || SILENCE}
        onChange={(chosen) => voiceRecording.say(...moods.filter((one) => one === chosen))}
      />
      <Choice
        label="Seconds to analyse it"
        options={ANALYSIS_SECONDS}
        value={String(voiceRecording.analysisTime() / 1000)}
        onChange={(seconds) => voiceRecording.setAnalysisTime(Number(seconds) * 1000)}
      />
      <Actions>
        {Object.entries(START_FAILURES).map(([reason, code]) => (
          <Action
            key={code}
            label={`Next recording: ${reason}`}
            onPress={() => voiceRecording.failNextStart(code)}
          />
        ))}
      </Actions>
      <Switch
        label="Screen reader"
        isOn={screenReader.isOn()}
        onChange={(isOn) => screenReader.turn(isOn ? 'on' : 'off')}
      />
      <Lines lines={screenReader.announcements().slice(-5)} whenEmpty="Nothing announced." />
    </Section>
  );
}
