/*
 * Lists the treatment that each of the tone features currently gets. One request on mounting asks
 * for all of them, and the same name list drives both the request and the rows.
 */
import { useEffect, useState } from 'react';

import { getFeatureTreatments, type TreatmentData } from '#platform/configuration';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import {
  AccessoryEnrollmentFeature,
  DomainHubCardsFeature,
  HomeFeedCardsFeature,
  RetrospectiveModeFeature,
  VbmNotableMomentsFeature,
  VbmSummaryPageWithToneCapableAccessoryFeature,
} from '../../features';
import { attempt } from '../attempt';

/**
 * Keeps just the name of each feature, in the form that the request takes. The names also serve as
 * row keys and must be unique.
 */
const FEATURES = [
  HomeFeedCardsFeature,
  DomainHubCardsFeature,
  AccessoryEnrollmentFeature,
  VbmNotableMomentsFeature,
  RetrospectiveModeFeature,
  VbmSummaryPageWithToneCapableAccessoryFeature,
].map(({ featureName }) => ({ name: featureName }));

export default function FGSTreatmentsDebugPage() {
  // Undefined until the answer arrives, which shows as 'Not resolved'. After that, a feature
  // missing from the answer shows as 'none'.
  const [treatments, setTreatments] = useState<TreatmentData>();
  useEffect(
    () =>
      attempt(async () =>
        setTreatments((await getFeatureTreatments({ features: FEATURES })).treatmentData),
      ),
    [],
  );

  return (
    <RivuzeDeveloperPage title="Treatments">
      {FEATURES.map(({ name }) => (
        <RivuzeText key={name}>
          {`Treatment for ${name}: ${treatments ? (treatments[name] ?? 'none') : 'Not resolved'}`}
        </RivuzeText>
      ))}
    </RivuzeDeveloperPage>
  );
}
