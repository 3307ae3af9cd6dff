import { simulatedApplication } from '../../simulatedApplication';
import { simulatedFeed } from '../../simulatedFeed';
import { Action, Actions, Choice, Picker, Section } from '../controls';

const WELL = 'well';

function restartWith(count: string) {
  simulatedFeed.setDomainCount(Number(count));
  simulatedApplication.restart();
}

export function FeedSection() {
  const domains = simulatedApplication.isRunning() ? simulatedFeed.running() : undefined;
  const troubled = domains?.names.filter(simulatedFeed.troubleOf) ?? [];

  return (
    <Section title="Home feed" status={troubled.join(', ')}>
      <Choice
        label="Simulated domains"
        options={['0', '1', '3', '20']}
        value={String(simulatedFeed.countDomains())}
        onChange={restartWith}
      />
      {domains && (
        <Picker label="Domain" options={[...domains.names]}>
          {(name) => (
            <>
              <Choice
                label="At its next load"
                options={[WELL, ...domains.troubles]}
                value={simulatedFeed.troubleOf(name) ?? WELL}
                onChange={(chosen) =>
                  simulatedFeed.setTrouble(
                    name,
                    domains.troubles.find((trouble) => trouble === chosen),
                  )
                }
              />
              <Actions>
                <Action label="Bring a new card" onPress={() => domains.bringCard(name)} />
              </Actions>
            </>
          )}
        </Picker>
      )}
    </Section>
  );
}
