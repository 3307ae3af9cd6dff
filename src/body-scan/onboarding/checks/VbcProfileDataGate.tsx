import { DateTime } from 'luxon';
import { type ReactNode, useState } from 'react';

import { ONE_DAY_MS } from '#platform/utilities';

import { describeForScan, type ScanUserMetadata } from '../../common';
import type { ScannableProfile } from './ScannableProfile';
import { VbcEthnicityPicker } from './VbcEthnicityPicker';
import { VbcWeightPicker } from './VbcWeightPicker';

interface VbcProfileDataGateProps {
  profile: ScannableProfile;
  children: (person: ScanUserMetadata) => ReactNode;
}

/** Asks for the ethnicity if it's missing, and for the weight unless it's from the last 24 hours. */
export function VbcProfileDataGate({ profile, children }: VbcProfileDataGateProps) {
  const [known, setKnown] = useState(profile);
  // The weight's age is compared with this time, or it could become too old in the middle of a
  // scan.
  const [openedAt] = useState(Date.now);
  const { ethnicity, weightKilograms, weightLastUpdated } = known;

  if (!ethnicity) {
    return <VbcEthnicityPicker onDone={(picked) => setKnown({ ...known, ethnicity: picked })} />;
  }
  const isRecent = weightLastUpdated && openedAt - weightLastUpdated.toMillis() < ONE_DAY_MS;
  const person = isRecent ? describeForScan(known) : undefined;
  if (!person) {
    return (
      <VbcWeightPicker
        initialWeightInKg={weightKilograms}
        onDone={(picked) =>
          setKnown({ ...known, weightKilograms: picked, weightLastUpdated: DateTime.now() })
        }
      />
    );
  }
  return children(person);
}
