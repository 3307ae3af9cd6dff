import { useState } from 'react';

import { simulatedPhone } from '#simulator/phone';

import { BandContentSection } from './BandContentSection';
import { BandRecordsSection } from './BandRecordsSection';
import { BandSection } from './BandSection';
import { BandSyncSection } from './BandSyncSection';
import { BandTroubleSection } from './BandTroubleSection';

/** The sections about one band: the chosen one, else the one that is paired. */
export function BandSections() {
  const bands = [simulatedPhone.band, simulatedPhone.bandWithScreen];
  const [chosenName, choose] = useState<string>();
  const band =
    bands.find(({ accessory }) => accessory.name === chosenName) ??
    bands.find(({ isPaired }) => isPaired()) ??
    simulatedPhone.band;

  return (
    <>
      <BandSection
        band={band}
        names={bands.map(({ accessory }) => accessory.name)}
        onChoose={choose}
      />
      <BandContentSection band={band} />
      <BandRecordsSection band={band} />
      <BandSyncSection band={band} />
      <BandTroubleSection band={band} />
    </>
  );
}
