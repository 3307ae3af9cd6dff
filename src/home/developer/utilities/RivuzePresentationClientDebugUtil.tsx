import { useState } from 'react';

import {
  rivuzePresentationClient as client,
  ZPC_CACHE_KEY,
  type Stage,
} from '#presentation/client';
import { RivuzeText } from '#ui/text';

import { CacheDebugUtil } from './CacheDebugUtil';
import { Block, Buttons } from './parts';

const CLIENT_KEYS = [ZPC_CACHE_KEY];

export function RivuzePresentationClientDebugUtil() {
  const [stage, setStage] = useState(() => client.getStage());

  function reset() {
    client.resetClient();
    setStage(client.getStage());
  }

  const switchTo = (next: Stage) => () => {
    client.overrideStage(next);
    setStage(next);
  };

  return (
    <Block title="Rivuze Presentation Client Utility">
      <Buttons actions={{ 'Reset Client': reset }} />
      <CacheDebugUtil
        cacheName="Client"
        cacheKeys={CLIENT_KEYS}
        clearCache={() => client.clearCache()}
      />
      <RivuzeText>Set Client Endpoint and Clear Cache</RivuzeText>
      <RivuzeText>Current Endpoint: {stage}</RivuzeText>
      <Buttons
        actions={{
          Prod: switchTo('prod'),
          Gamma: switchTo('gamma'),
          Beta: switchTo('beta'),
          Alpha: switchTo('alpha'),
          Local: switchTo('local'),
        }}
      />
    </Block>
  );
}
