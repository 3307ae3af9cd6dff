import { useState } from 'react';

import { simulatedHealthData } from '#simulator/cloud';
import { personsOf } from '#simulator/people';
import type { SimulatedBand } from '#simulator/phone';

import { Action, Actions, Entry, Lines, Section, Slider } from '../../controls';

/** For each person and type, how many of the band's records the service has. */
function describeStored({ state, serialNumber }: SimulatedBand): string[] {
  return personsOf(state().linkedTo ?? '').flatMap(({ id, name }) => {
    const records = simulatedHealthData
      .recordsOf(id)
      .filter(({ dataSource }) => dataSource.identifier === serialNumber);

    return [...new Set(records.map(({ type }) => type))].map((type) => {
      const ofType = records.filter((record) => record.type === type);
      const repeats = ofType.filter(({ timesWritten }) => timesWritten > 1).length;
      return `${name}: ${ofType.length} ${type}${repeats > 0 ? `, ${repeats} sent again` : ''}`;
    });
  });
}

export function BandRecordsSection({ band }: { band: SimulatedBand }) {
  const [minutes, setMinutes] = useState(30);
  const [steps, setSteps] = useState(2000);
  const [heartRate, setHeartRate] = useState(95);

  return (
    <Section title="Band records" status={`Batches on the band: ${band.batchCount()}`}>
      <Slider label="Minutes" least={1} most={180} value={minutes} onChange={setMinutes} />
      <Slider label="Steps taken" most={20_000} value={steps} onChange={setSteps} />
      <Slider label="Mean pulse" least={40} most={200} value={heartRate} onChange={setHeartRate} />
      <Actions>
        <Action label="Record that" onPress={() => band.record({ minutes, steps, heartRate })} />
        <Action label="Record last night" onPress={band.recordNight} />
      </Actions>
      <Entry label="A batch as Base64" actionLabel="Record" onSubmit={band.recordRaw} />
      <Lines lines={describeStored(band)} whenEmpty="The service has no record of this band." />
    </Section>
  );
}
