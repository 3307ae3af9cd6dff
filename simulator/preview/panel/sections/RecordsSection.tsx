import { useState } from 'react';

import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section } from '../controls';

const LINES_SHOWN = 50;

/** Every event has these, so they would hide what is its own. */
const DEFAULT_ATTRIBUTE = /^(app(Dsn|Version|BuildType|BuildNumber)|deviceDSN|directedId)$/;

const { analytics, log, metrics } = simulatedPhone;

function pairs(fields: Readonly<Record<string, string | number>>): string[] {
  return Object.entries(fields)
    .filter(([key]) => !DEFAULT_ATTRIBUTE.test(key))
    .map(
      ([key, value]) => `${key}=${typeof value === 'number' ? Number(value.toFixed(2)) : value}`,
    );
}

function latest<Entry>(entries: readonly Entry[], toWords: (entry: Entry) => string[]): string[] {
  return entries
    .slice(-LINES_SHOWN)
    .map((entry) => toWords(entry).join(' '))
    .toReversed();
}

const RECORDS: Record<string, () => string[]> = {
  Log: () => latest(log.lines(), ({ level, tag, message }) => [level, `${tag}:`, message]),
  Events: () =>
    latest(analytics.events(), (event) => [
      event.name,
      ...pairs(event.attributes),
      ...pairs(event.metrics),
    ]),
  Metrics: () =>
    latest(metrics.list(), ({ serviceName, methodName, metric, value, pivots }) => [
      serviceName,
      methodName,
      ...pairs({ [metric]: value, ...pivots }),
    ]),
};

function clearAll() {
  for (const record of [analytics, log, metrics]) record.clear();
}

export function RecordsSection() {
  const [shown, setShown] = useState('Log');

  return (
    <Section title="Log, events and metrics" status="Newest first">
      <Choice label="Show" options={Object.keys(RECORDS)} value={shown} onChange={setShown} />
      <Lines isLong lines={RECORDS[shown]?.() ?? []} whenEmpty="Nothing has been recorded yet." />
      <Actions>
        <Action label="Clear all three" onPress={clearAll} />
      </Actions>
    </Section>
  );
}
