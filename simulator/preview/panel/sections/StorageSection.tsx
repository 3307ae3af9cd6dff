import { simulatedPhone } from '#simulator/phone';

import { Lines, Section, Switch } from '../controls';

export function StorageSection() {
  const { storage } = simulatedPhone;

  return (
    <Section title="Storage">
      <Switch label="Storage fails" isOn={storage.isFailing()} onChange={storage.setFailing} />
      <Lines lines={Object.keys(storage.entries()).toSorted()} whenEmpty="Nothing is stored." />
    </Section>
  );
}
