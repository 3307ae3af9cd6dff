import { useEffect, useEffectEvent, useState } from 'react';

import type { CollectionType } from '#platform/catalog';
import { labDomainDynamicLogEvent, type UserExperimentWrapper } from '#programs/base';
import { shouldShowAdherenceBottomSheet, shouldShowCelebrationBottomSheet } from '#programs/data';

const SHEET_EVENTS = {
  celebration: 'labs_celebration_bottomsheet_shown',
  adherence: 'labs_adherence_bottomsheet_shown',
};
type Sheet = keyof typeof SHEET_EVENTS;

async function chooseFirstSheet(
  wrapper: UserExperimentWrapper,
  collectionType: CollectionType,
): Promise<Sheet | undefined> {
  if (await shouldShowCelebrationBottomSheet(wrapper)) return 'celebration';
  return (await shouldShowAdherenceBottomSheet(wrapper, collectionType)) ? 'adherence' : undefined;
}

function logSheet(sheet: Sheet, { userExperimentInstance }: UserExperimentWrapper): void {
  const { experimentId, experimentVersion, expectedEndTime } = userExperimentInstance;
  void labDomainDynamicLogEvent(SHEET_EVENTS[sheet], {
    contentId: experimentId,
    contentVersionId: experimentVersion,
    expectedEndDateDelta: String(expectedEndTime),
  });
}

/**
 * Opens a sheet when all is loaded: the page celebrates or asks about the answers, once for each
 * program. If later answers reach the goal, it celebrates that as well.
 */
export function useResultSheets(
  wrapper: UserExperimentWrapper,
  collectionType: CollectionType,
  isLoaded: boolean,
) {
  const isAdhered = wrapper.adherence?.rate.isAdhered === true;
  const [sheet, setSheet] = useState<Sheet>();
  /** Whether the goal has yet to be celebrated. */
  const [isUncelebrated, setIsUncelebrated] = useState(false);

  // Answers that the person has opened stay open, and the last one may arrive after that.
  if (isUncelebrated && isAdhered && !sheet) {
    setIsUncelebrated(false);
    setSheet('celebration');
  }

  function openAnswers() {
    setIsUncelebrated(!isAdhered);
    setSheet('adherence');
  }

  const chooseFirst = useEffectEvent(() => chooseFirstSheet(wrapper, collectionType));
  const openFirst = useEffectEvent((first?: Sheet) => {
    if (first === 'adherence') openAnswers();
    if (first === 'celebration') setIsUncelebrated(true);
  });
  useEffect(() => {
    if (!isLoaded) return;
    let isCurrent = true;
    void chooseFirst().then((first) => isCurrent && openFirst(first));
    return () => {
      isCurrent = false;
    };
  }, [isLoaded]);

  const log = useEffectEvent((shown: Sheet) => logSheet(shown, wrapper));
  useEffect(() => {
    if (sheet) log(sheet);
  }, [sheet]);

  return { sheet, openAnswers, closeSheet: () => setSheet(undefined) };
}
