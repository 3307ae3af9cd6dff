/*
 * Shows the name of the time zone that Luxon uses for local times.
 */
import { DateTime } from 'luxon';

import { DeveloperPage } from '../parts/DeveloperPage';
import { InfoText } from '../parts/texts';

export default function EngineInfoPage() {
  return (
    <DeveloperPage title="Engine info">
      <InfoText name="Timezone" value={DateTime.local().zoneName} />
    </DeveloperPage>
  );
}
