/*
 * Shows the progress widget for several goals, with a target, without one and with missing data.
 * The plan's dates are worked out from today when the module loads, and the store is started
 * before the provider and its widgets first render.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';

import { initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { _DadeProgressWidget } from '#fitness-plan/progress';
import { rivuzeVbcManifest } from '#manifest/body-scan';
import { pfpManifest } from '#manifest/fitness-plan';
import { braskManifest } from '#manifest/movement';

import { Example, Section } from '../parts';

const WEEKS = 12;

const today = DateTime.now();
/**
 * Six weeks back in a plan of twelve puts today at the halfway point, with the end six weeks
 * ahead.
 */
const start = today.minus({ weeks: 6 });
const plan = {
  startDate: start.toISODate(),
  endDate: start.plus({ weeks: WEEKS }).toISODate(),
  planLength: WEEKS,
  initialMetricId: 'scan',
};
/**
 * The same plan with today as its start, for a widget that has no weeks behind it.
 */
const thisWeek = { ...plan, startDate: today.toISODate() };

function startStore(): void {
  initializeStatumFromManifests({
    pfpDomain: pfpManifest,
    vbcDomain: rivuzeVbcManifest,
    braskDomain: braskManifest,
  });
}

export default function FitnessPlanProgress() {
  // A state initialiser runs once, during the first render and before the children's. An effect
  // would run only after the widgets had already rendered. The state itself is not used.
  useState(startStore);

  return (
    <RivuzeStoreProvider>
      <Section title="With a target" note="With the scans and assessments of whoever is signed in.">
        <Example>
          <_DadeProgressWidget
            {...plan}
            goal="LOSE_FAT"
            initialMetricValue={27}
            targetValueForMetric={{ min: 1, max: 3 }}
          />
        </Example>
        <Example>
          <_DadeProgressWidget
            {...plan}
            goal="CARDIO_OVERALL"
            initialMetricValue={68}
            targetValueForMetric={{ min: 1, max: 3 }}
          />
        </Example>
        <Example>
          <_DadeProgressWidget {...plan} goal="MOVE_BETTER" initialMetricValue={65} />
        </Example>
      </Section>
      <Section title="Without a target">
        <Example>
          <_DadeProgressWidget {...plan} goal="GAIN_MUSCLE" isGenericPlan />
        </Example>
        <Example>
          <_DadeProgressWidget {...thisWeek} goal="LOSE_FAT" isGenericPlan />
        </Example>
        <Example>
          <_DadeProgressWidget {...plan} goal="MOVE_BETTER" isGenericPlan />
        </Example>
      </Section>
      <Section title="Not known">
        <Example>
          <_DadeProgressWidget missingData />
        </Example>
      </Section>
    </RivuzeStoreProvider>
  );
}
