/*
 * Prepares a fitness plan and shows the widgets for what comes next in it. The first render sets
 * up the clients, feature gates and store, then starts beginPlan without waiting for it. That
 * function creates the plan, loads it into the store, records a workout and loads it again. Plan
 * reads the answer through a hook and shows the widgets once it is active.
 */
import { useState } from 'react';

import {
  commonManifestStore,
  dispatch,
  getActionCreators,
  initializeStatumFromManifests,
  RivuzeStoreProvider,
} from '#core/store';
import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { dispatchPFPAction, fgsClient, getCurrentLocalDateStr } from '#fitness-plan/base';
import { fetchAllPfpData, usePlanAnswer } from '#fitness-plan/data';
import { healthRecClientInvoker } from '#fitness-plan/service';
import {
  BodyTrainerTip,
  MovementTrainerTip,
  PfpAdherenceWidget,
  PfpBodyScanBottomSheet,
  PFPEditPlan,
  PfpTrainerTipOverride,
  PfpUpNextWidget,
  PfpWeeklyPreviewTextWithButton,
  PfpWeeklyPreviewToggleable,
} from '#fitness-plan/up-next';
import { rivuzeVbcManifest } from '#manifest/body-scan';
import { pfpManifest } from '#manifest/fitness-plan';
import { braskManifest } from '#manifest/movement';
import { myLabsManifest } from '#manifest/programs';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { setClient } from '#platform/media-metadata';
import { simulatedRecommendations } from '#simulator/cloud';

import { Example, Section } from '../parts';

/** Begins a plan with one workout done, and measurements due. */
async function beginPlan(): Promise<void> {
  await fgsClient.getMajorPfpVersion();
  // The service refuses this if the person already has a plan.
  await healthRecClientInvoker
    .createPlanV2(simulatedRecommendations.usualChoices())
    .catch(() => undefined);
  // Needed before the read below, which takes the programme and weekly plans out of the store. It
  // runs whether or not a plan was created just now.
  await fetchAllPfpData();

  const { fitnessProgram, weeklyPlans } = getPfpDomain();
  // Week 1 by its key, and the second recommendation by its index. If either is absent, the
  // function ends here and no measurements are saved.
  const done = weeklyPlans.get(1)?.recommendations[1];
  if (!fitnessProgram || !done) return;
  const { contentId, contentType } = done.primaryContent;
  await healthRecClientInvoker.putAutomaticAdherenceV2(
    done.recommendationId,
    'session-of-the-gallery',
    fitnessProgram.programId,
    contentId,
    contentType,
  );
  // The adherence went to the service, so the store is loaded again to take it in.
  await fetchAllPfpData();
  const today = getCurrentLocalDateStr();
  dispatchPFPAction(
    pfpActionCreators.saveBenchmarksRecommendations(today, today, undefined, today),
  );
}

/**
 * The order matters: beginPlan dispatches and reads the plan's domain, so the store has to exist
 * first.
 */
function startPlan(): void {
  setClient();
  initializeFeatureGateHandler(featureGateHandler);
  initializeStatumFromManifests({
    common: commonManifestStore,
    pfpDomain: pfpManifest,
    labDomain: myLabsManifest,
    vbcDomain: rivuzeVbcManifest,
    braskDomain: braskManifest,
  });
  dispatch(getActionCreators().clearLabDomainState());
  // Not awaited, because a state initialiser cannot wait; the page renders meanwhile.
  void beginPlan();
}

function Plan() {
  const { answer } = usePlanAnswer();
  // Any other answer becomes the title of an empty section, so the page tells how far the plan has
  // come.
  if (answer !== 'active') return <Section title={`The plan: ${answer}`}>{null}</Section>;

  return (
    <>
      <Section title="Up next" note="Maya's, as the simulated services have it.">
        <Example>
          <PfpUpNextWidget />
          <PFPEditPlan />
        </Example>
      </Section>
      <Section title="The week's goal">
        <Example>
          <PfpAdherenceWidget />
        </Example>
      </Section>
      <Section title="Tips">
        <Example label="The one that is due">
          <PfpTrainerTipOverride />
        </Example>
        <Example label="All that the trainer may say">
          <BodyTrainerTip type="link" isFirstVbcInPfp />
          <BodyTrainerTip type="button" isFirstVbcInPfp={false} />
          <MovementTrainerTip />
          <PfpWeeklyPreviewTextWithButton />
        </Example>
        <PfpWeeklyPreviewToggleable />
        <PfpBodyScanBottomSheet />
      </Section>
    </>
  );
}

export default function FitnessPlanUpNext() {
  // Passed as an initialiser so that it runs once, before the provider below it renders.
  useState(startPlan);

  return (
    <RivuzeStoreProvider>
      <Plan />
    </RivuzeStoreProvider>
  );
}
