/*
 * Shows one of four views on a band's live fitness data, chosen by the current view in the state.
 * The start and stop buttons are built from tables that map a label to categories, and they act
 * through the band that `useLiveBand` returns. Payloads come back through that hook, which prints
 * them with `buildLiveFitnessDataResults`, and the stream views show the latest printout.
 */
import { useState } from 'react';

import { BandInformation } from '../parts/BandInformation';
import { ButtonRow } from '../parts/ButtonRow';
import { ConnectivityDebugButton } from '../parts/ConnectivityDebugButton';
import { PlainPage } from '../parts/PlainPage';
import {
  buildLiveFitnessDataResults,
  log,
  readExerciseProfile,
  startCategories,
  stopCategories,
  writeExerciseProfile,
  type ShortName,
} from './controllerTest';
import { LivePrintout } from './LivePrintout';
import { useLiveBand, type LiveBand } from './useLiveBand';

/**
 * Each pair is a button's label and the view it opens. `as const` keeps the literal names, from
 * which the type of `currentView` is derived.
 */
const VIEWS = [
  ['Info', 'Info'],
  ['LFD', 'LiveFitness'],
  ['LFDCmb', 'LiveFitnessCombo'],
  ['ActTyp', 'InjectActivityType'],
] as const;

type Choices = Record<string, ShortName[]>;

const All: ShortName[] = ['HR', 'Step', 'Cal'];
const SINGLES: Choices = { HR: ['HR'], Step: ['Step'], Cal: ['Cal'], All };
const COMBINATIONS: Choices = {
  'H&S': ['HR', 'Step'],
  'H&C': ['HR', 'Cal'],
  'S&C': ['Step', 'Cal'],
  All,
};

/** The profiles' names, each at the index of its value. */
const EXERCISE_PROFILES = [
  'Idle(0)',
  'Strength(1)',
  'Irregular(2)',
  'LowCadency(3)',
  'OutdoorCyle(4)',
];

function StreamView({
  band,
  choices,
  startLabel,
}: {
  band: LiveBand;
  choices: Choices;
  startLabel: string;
}) {
  // The line break in the label becomes a space in the button's accessible name, so "Start" above
  // "H&C" is found as "Start H&C".
  const row = (verb: string, act: typeof startCategories) => (
    <ButtonRow
      buttons={Object.entries(choices).map(([label, names]) => [
        `${verb}\n${label}`,
        () => act(band, names),
      ])}
    />
  );

  return (
    <>
      <LivePrintout band={band} log={log} />
      {row(startLabel, startCategories)}
      {row('Stop', stopCategories)}
    </>
  );
}

export default function LiveFitnessControllerTestPage() {
  const [currentView, setView] = useState<(typeof VIEWS)[number][1]>('Info');
  // The hook stands above the early return, so it runs for each view, and the printout goes on
  // while the profile view is open.
  const band = useLiveBand(buildLiveFitnessDataResults);

  // In this view the index of a label is the value that is written, so a tap on "LowCadency(3)"
  // sends 3.
  if (currentView === 'InjectActivityType') {
    return (
      <PlainPage title="Exercise profile">
        {EXERCISE_PROFILES.map((label, value) => (
          <ConnectivityDebugButton
            key={label}
            text={label}
            onTap={() => void writeExerciseProfile(band, value)}
          />
        ))}
        <ConnectivityDebugButton text="Get State" onTap={() => void readExerciseProfile(band)} />
      </PlainPage>
    );
  }

  return (
    <PlainPage title="Live fitness data">
      <ButtonRow buttons={VIEWS.map(([label, view]) => [label, () => setView(view)])} />
      {currentView === 'Info' && <BandInformation band={band} />}
      {currentView === 'LiveFitness' && (
        <StreamView band={band} choices={SINGLES} startLabel="Strt" />
      )}
      {currentView === 'LiveFitnessCombo' && (
        <StreamView band={band} choices={COMBINATIONS} startLabel="Start" />
      )}
    </PlainPage>
  );
}
