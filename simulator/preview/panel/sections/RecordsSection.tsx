/*
 * Shows the phone's log, analytics events or metrics as lines of text that can be filtered. Each
 * kind of record has a function that turns its entries into lists of words; these are joined,
 * filtered, cut and reversed on each render. The chosen kind and the filter text are the
 * component's own state, while the records stay with the phone.
 */
import { useState } from 'react';

import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Filter, Lines, Section } from '../controls';

const LINES_SHOWN = 500;

/** Attributes that every event has. They are left out, so that its own ones stand out. */
const DEFAULT_ATTRIBUTE = /^(app(Dsn|Version|BuildType|BuildNumber)|deviceDSN|directedId)$/;

const { analytics, log, metrics } = simulatedPhone;

function pairs(fields: Readonly<Record<string, string | number>>): string[] {
  // Rounds numbers to two decimals, and Number() then removes trailing zeros: 12.3456 becomes
  // "12.35" and 1.50 becomes "1.5".
  return Object.entries(fields)
    .filter(([key]) => !DEFAULT_ATTRIBUTE.test(key))
    .map(
      ([key, value]) => `${key}=${typeof value === 'number' ? Number(value.toFixed(2)) : value}`,
    );
}

/**
 * The keys are also the options of the "Show" choice, so a new entry here appears in the panel by
 * itself.
 */
const RECORDS: Record<string, () => string[][]> = {
  Log: () => log.lines().map(({ level, tag, message }) => [level, `${tag}:`, message]),
  Events: () =>
    analytics
      .events()
      .map(({ name, attributes, metrics: figures }) => [
        name,
        ...pairs(attributes),
        ...pairs(figures),
      ]),
  Metrics: () =>
    metrics
      .list()
      .map(({ serviceName, methodName, metric, value, pivots }) => [
        serviceName,
        methodName,
        ...pairs({ [metric]: value, ...pivots }),
      ]),
};

function latest(record: string, part: string): string[] {
  // A name without an entry gives no lines.
  const lines = RECORDS[record]?.().map((words) => words.join(' ')) ?? [];
  // Filters before cutting, so the 500 lines are the latest matches, not the matches among the
  // latest 500. Case is ignored.
  return lines
    .filter((line) => line.toLowerCase().includes(part.toLowerCase()))
    .slice(-LINES_SHOWN)
    .toReversed();
}

function clearAll() {
  for (const record of [analytics, log, metrics]) record.clear();
}

export function RecordsSection() {
  const [shown, setShown] = useState('Log');
  const [part, setPart] = useState('');

  return (
    <Section title="Log, events and metrics" status="Newest first">
      <Choice label="Show" options={Object.keys(RECORDS)} value={shown} onChange={setShown} />
      <Filter label="Only lines with" value={part} onChange={setPart} />
      <Lines
        isLong
        lines={latest(shown, part)}
        whenEmpty={part ? 'No line has that.' : 'Nothing has been recorded yet.'}
      />
      <Actions>
        <Action label="Clear all three" onPress={clearAll} />
      </Actions>
    </Section>
  );
}
