import { useState } from 'react';

import { buildSettings } from '#platform/utilities';
import { RivuzeDeveloperPage, RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzePrimaryButton, RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { clientConfigParams, updateClientConfigParamsWithLocalConfig } from '../base/configuration';
import { getDebugSettings, storeDebugSettings } from '../base/debugFlags';
import { useDebugAction } from './useDebugAction';

const STAGES = ['Prod', 'Gamma', 'Beta', 'Dev', 'Default'] as const;
type Stage = (typeof STAGES)[number];

const BASE_PATH = '/prod';

/**
 * Gives a stage's address and key. A build may lack some keys, and then this names the missing one.
 */
const endpointOf = (stage: Exclude<Stage, 'Default'>) => ({
  domain: `${buildSettings.get(`movementHost${stage}`)}${BASE_PATH}`,
  apiKey: buildSettings.get(`movementKey${stage}`),
});

/** Chooses another stage of the movement services. It applies at once, and after a restart. */
export default function EndpointsConfigPage() {
  const [endpoint, setEndpoint] = useState(
    () => getDebugSettings().endpoint ?? { domain: '', apiKey: '' },
  );
  const { status, isBusy, run } = useDebugAction();

  async function follow(next: typeof endpoint | undefined) {
    await storeDebugSettings({ ...getDebugSettings(), endpoint: next });
    updateClientConfigParamsWithLocalConfig(next?.domain, next?.apiKey);
    setEndpoint(next ?? { domain: '', apiKey: '' });
    return `Movement asks ${clientConfigParams.braskDomain}`;
  }

  async function followTyped() {
    const { domain, apiKey } = endpoint;
    if (!domain || !apiKey) throw new Error('It needs both a domain and a key');
    return follow(endpoint);
  }

  return (
    <RivuzeDeveloperPage title="Movement endpoints">
      {STAGES.map((stage) => (
        <RivuzeSecondaryButton
          key={stage}
          title={stage}
          disabled={isBusy}
          onPress={() =>
            void run(stage, async () => follow(stage === 'Default' ? undefined : endpointOf(stage)))
          }
        />
      ))}
      <RivuzeDeveloperTextField
        label="Domain"
        value={endpoint.domain}
        onChangeText={(domain) => setEndpoint({ ...endpoint, domain })}
      />
      <RivuzeDeveloperTextField
        label="API key"
        value={endpoint.apiKey}
        onChangeText={(apiKey) => setEndpoint({ ...endpoint, apiKey })}
      />
      <RivuzePrimaryButton
        title="Use these"
        disabled={isBusy}
        onPress={() => void run('Storing', followTyped)}
      />
      <RivuzeText aria-live="polite">{status}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
