import { simulatedPhone } from '#simulator/phone';

import { Lines, Section, Switch } from '../controls';

const ROOM = 32_000_000_000;

const { files, storage } = simulatedPhone;

export function StorageSection() {
  return (
    <Section title="Storage">
      <Switch label="Storage fails" isOn={storage.isFailing()} onChange={storage.setFailing} />
      <Lines lines={Object.keys(storage.entries()).toSorted()} whenEmpty="Nothing is stored." />
      <Switch
        label="Phone is full"
        isOn={files.freeSpace() === 0}
        onChange={(isFull) => files.setFreeSpace(isFull ? 0 : ROOM)}
      />
      <div role="group" aria-label="Private files">
        <Lines lines={files.paths()} whenEmpty="There are no private files." />
      </div>
    </Section>
  );
}
