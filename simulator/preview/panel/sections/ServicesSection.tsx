/*
 * Gives each simulated cloud service a choice of conditions, from healthy to breaking off. A
 * chosen name is looked up to apply the condition, and the service's trouble is turned back into a
 * name to show it, so the two directions must agree on the names.
 */
import { type ServiceControls, simulatedCloud, type Trouble } from '#simulator/cloud';

import { Choice, Section } from '../controls';

const SLOW_MS = 3000;

const conditions: Record<string, (service: ServiceControls) => void> = {
  // Nothing to do, as setCondition has already called recover.
  Healthy: () => {},
  Slow: (service) => service.delay(SLOW_MS),
  'Refusing (503)': (service) => service.refuse(503),
  Nonsense: (service) => service.answerNonsense(),
  Silent: (service) => service.silence(),
  'Losing answers': (service) => service.loseAnswer(),
  'Breaking off': (service) => service.breakOff(),
};

/**
 * A fault outranks a delay: a service with both is named after its fault.
 */
function nameCondition({ fault, delayMs }: Trouble): string {
  if (!fault) return delayMs ? 'Slow' : 'Healthy';
  // The text must equal the option's key; status 503 gives "Refusing (503)".
  if (fault.kind === 'refuse') return `Refusing (${fault.status})`;
  const names = {
    answerNonsense: 'Nonsense',
    silence: 'Silent',
    loseAnswer: 'Losing answers',
    breakOff: 'Breaking off',
  };
  return names[fault.kind];
}

function setCondition(service: ServiceControls, condition: string) {
  // Recovers first, so that the new condition replaces the old one.
  service.recover();
  conditions[condition]?.(service);
}

/** Turns a service's name into words: "healthData" becomes "Health data". */
function toWords(name: string): string {
  const words = name.replaceAll(/[A-Z]/g, (capital) => ` ${capital.toLowerCase()}`);
  return words.charAt(0).toUpperCase() + words.slice(1);
}

export function ServicesSection() {
  return (
    <Section title="Services">
      {simulatedCloud.serviceNames.map((name) => (
        <Choice
          key={name}
          label={toWords(name)}
          options={Object.keys(conditions)}
          value={nameCondition(simulatedCloud.service(name).trouble())}
          onChange={(condition) => setCondition(simulatedCloud.service(name), condition)}
        />
      ))}
    </Section>
  );
}
