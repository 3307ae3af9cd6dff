import { useEffect, useState } from 'react';

import { addLiveFitnessDataListener } from '#connectivity/live-fitness';
import { useBehaviorSubject } from '#platform/utilities';

import { BandInformation } from '../parts/BandInformation';
import { ButtonRow } from '../parts/ButtonRow';
import { PlainPage } from '../parts/PlainPage';
import {
  buildLiveFitnessDataTestResults,
  keepAlive,
  log,
  running,
  startTest,
  stopTest,
} from './latencyTest';
import { LivePrintout } from './LivePrintout';
import { useLiveBand } from './useLiveBand';

const VIEWS = ['Info', 'LiveFitness'] as const;

export default function LiveHeartRateLatencyTestPage() {
  const [currentView, setView] = useState<(typeof VIEWS)[number]>('Info');
  const [isRunning] = useBehaviorSubject(running);
  const band = useLiveBand(buildLiveFitnessDataTestResults);

  // With a listener, the stream behaves as on a live page: it resumes when the band has ended it,
  // and stops in the background. The listener itself does nothing, as the printout needs the raw
  // payloads.
  useEffect(
    () => (isRunning ? addLiveFitnessDataListener('heartRate', () => {}) : undefined),
    [isRunning],
  );

  return (
    <PlainPage title="Live heart rate">
      <ButtonRow buttons={VIEWS.map((view) => [view, () => setView(view)])} />
      {currentView === 'Info' ? (
        <BandInformation band={band} />
      ) : (
        <>
          <LivePrintout band={band} log={log} />
          <ButtonRow
            buttons={[
              isRunning
                ? ['Stop LHR', () => stopTest(band.ask)]
                : ['Start LHR', () => startTest(band.ask)],
              ['Keep Alive', () => keepAlive(band.ask)],
            ]}
          />
        </>
      )}
    </PlainPage>
  );
}
