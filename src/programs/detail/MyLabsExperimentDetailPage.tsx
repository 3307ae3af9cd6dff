import { useCallback, useEffect, useRef, useState } from 'react';
import * as v from 'valibot';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { useLabDomain } from '#programs/base';
import { completedExperimentsSelector, programPages } from '#programs/data';
import { ContentPage, LoadedContent } from '#programs/page-parts';

import { DETAIL_PAGE_NAME } from './detailPage';
import { DetailPageMain } from './DetailPageMain';
import { learnWhatRuns, loadProgram } from './loadProgram';
import { getString } from './strings';

const Params = v.object({
  catalogExperimentId: v.pipe(v.string(), v.nonEmpty()),
  revisionId: v.optional(v.string()),
  userExperimentId: v.optional(v.string()),
  adherenceDayId: v.optional(v.string()),
});

function LoadedProgram(params: v.InferOutput<typeof Params>) {
  const { catalogExperimentId: contentId, userExperimentId, adherenceDayId } = params;
  const [revisionId, setRevisionId] = useState(params.revisionId);
  const load = useCallback(() => loadProgram(contentId, revisionId), [contentId, revisionId]);
  const known = useLabDomain((labDomain) => programPages.find(labDomain, contentId));
  const today = useMidnightRolloverLocalDateRefresh();
  const knownOn = useRef(today);

  // A program ends at midnight, but the open page doesn't change by itself.
  useEffect(() => {
    if (today === knownOn.current) return;
    knownOn.current = today;
    learnWhatRuns();
  }, [today]);

  return (
    <LoadedContent load={load} known={known} metricName={DETAIL_PAGE_NAME}>
      {(content, reload) => (
        <DetailPageMain
          content={content}
          userExperimentId={userExperimentId}
          adherenceDayId={adherenceDayId}
          onOutdated={() => {
            setRevisionId(undefined);
            reload();
          }}
        />
      )}
    </LoadedContent>
  );
}

/** The page of a program, before, while and after the person follows it. */
const MyLabsDetailPageTopLevelComponent = () => (
  <ContentPage
    title={getString('page_title')}
    schema={Params}
    params={usePageParams<'MyLabsExperimentDetailPage'>()}
  >
    {(program) => <LoadedProgram {...program} />}
  </ContentPage>
);

/** Redraws the page for another program, and each time that it is followed. */
function useInputs(): void {
  const { catalogExperimentId } = usePageParams<'MyLabsExperimentDetailPage'>();
  useLabDomain((lab) => lab.activeUserExperimentWrappers);
  useLabDomain((lab) => completedExperimentsSelector(lab).get(catalogExperimentId));
  useLabDomain((lab) => lab.adherenceReminderSettings);
}

export default perfPageAnalysis(DETAIL_PAGE_NAME, useInputs)(MyLabsDetailPageTopLevelComponent);
