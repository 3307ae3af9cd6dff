import type { SimulatedBand } from '#simulator/phone';

import { Lines, Section } from '../../controls';

const SYNCS_SHOWN = 4;

function describe({ cause, phase, step, latestEvent }: ReturnType<SimulatedBand['traces']>[0]) {
  const event = latestEvent && `${latestEvent.overallStatus}, ${latestEvent.currentStage}`;
  return [cause, phase !== 'ended' && `step ${step}`, event].filter(Boolean).join(' · ');
}

export function BandSyncSection({ band }: { band: SimulatedBand }) {
  return (
    <Section title="Syncs">
      <Lines lines={band.traces().slice(-SYNCS_SHOWN).map(describe)} whenEmpty="No sync yet." />
    </Section>
  );
}
