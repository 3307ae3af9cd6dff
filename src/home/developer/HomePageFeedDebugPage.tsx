/*
 * Lists the feed scenarios, and plays the chosen one in place of the list until it is closed. One
 * state holds the scenario being played, another the delay that the simulated feed gets for its
 * late domain.
 */
import { useState } from 'react';

import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { DEFAULT_REGISTER_DELAY_MS } from './simulated/getRivuzeFakeManifests';
import { isFeedScenario, scenarios, type FeedScenario } from './simulated/scenarios';
import { SimulatedHomeFeedDebugDefault } from './SimulatedHomeFeedDebugDefault';
import { Block, NumberField } from './utilities/parts';
import { WithWayBack } from './WithWayBack';

export default function HomePageFeedDebugPage() {
  const [playing, setPlaying] = useState<FeedScenario>();
  // Held here and not in the list, so the number survives playing a scenario and coming back.
  const [registerDelayMs, setRegisterDelayMs] = useState(DEFAULT_REGISTER_DELAY_MS);

  if (playing) {
    // The simulated feed builds its manager once, when it mounts. A changed delay therefore counts
    // from the next scenario that is opened.
    return (
      <WithWayBack onBack={() => setPlaying(undefined)}>
        <SimulatedHomeFeedDebugDefault feedScenario={playing} registerDelayMs={registerDelayMs} />
      </WithWayBack>
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage title="Feed scenarios">
      <RowList>
        {Object.keys(scenarios)
          .filter(isFeedScenario)
          .map((name) => (
            <RivuzeListItem
              key={name}
              name={name}
              description={scenarios[name].description}
              onPress={() => setPlaying(name)}
            />
          ))}
      </RowList>
      <Block>
        <NumberField
          label="Delay of the late domain (ms):"
          initial={registerDelayMs}
          onChange={(delayMs) => {
            setRegisterDelayMs(delayMs);
            return delayMs;
          }}
        />
      </Block>
    </RivuzeNavigationScrollingChildPage>
  );
}
