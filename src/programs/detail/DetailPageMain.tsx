import { useState } from 'react';
import { View } from 'react-native';

import { getSelectedUserExperiment, useLabDomain } from '#programs/base';
import {
  activeAndCompletedUserExperimentsSelector,
  completedExperimentsSelector,
} from '#programs/data';

import { CancelProgram } from './cancel/CancelProgram';
import type { Program } from './describeWithdrawn';
import { ProgramHeader } from './ProgramHeader';
import { ActiveProgramDetailsSection } from './sections/ActiveProgramDetailsSection';
import { CompletedResultsCarousel } from './sections/CompletedResultsCarousel';
import { ProgramDays } from './sections/ProgramDays';
import { ProgramMetrics } from './sections/ProgramMetrics';
import { ProgramReminder } from './sections/ProgramReminder';
import { StartProgram, type StartSheetName } from './start/StartProgram';

interface DetailPageMainProps {
  content: Program;
  /** The instance to show. By default, it's a running one if there is any. */
  userExperimentId?: string;
  /** A day to ask about before today. */
  adherenceDayId?: string;
  /** Called when the catalog has a newer revision. */
  onOutdated: () => void;
}

/** Shows a program, and how the person has done in it. */
export function DetailPageMain({
  content,
  userExperimentId,
  adherenceDayId,
  onOutdated,
}: DetailPageMainProps) {
  const { contentId } = content.contentIdentifier;
  const [instanceId, setInstanceId] = useState(userExperimentId);
  const [openSheet, setOpenSheet] = useState<StartSheetName | 'cancel'>();
  /** A program that was just started only shows once its reminder is set as well. */
  const [isStarting, setIsStarting] = useState(false);

  const active = useLabDomain((lab) => lab.activeUserExperimentWrappers);
  const wrappers = useLabDomain(activeAndCompletedUserExperimentsSelector);
  const find = (experimentInstanceId?: string) =>
    getSelectedUserExperiment({
      userExperimentWrappers: wrappers,
      experimentId: contentId,
      experimentInstanceId,
    });
  // The instance in a reminder's link may no longer exist.
  const found = find(instanceId) ?? find();
  const selected = isStarting ? undefined : found;
  const running = selected && active?.includes(selected) ? selected : undefined;
  const completed = useLabDomain(completedExperimentsSelector).get(contentId);

  return (
    <View>
      <ProgramHeader content={content} isActive={running !== undefined} />
      <StartProgram
        content={content}
        // Until it's known what runs, this program may be running.
        isOffered={active !== undefined && !running && !content.isWithdrawn}
        openSheet={openSheet}
        onSheetChange={setOpenSheet}
        onStarting={() => setIsStarting(true)}
        onEnd={(startedId) => {
          setIsStarting(false);
          if (startedId) setInstanceId(startedId);
        }}
        onOutdated={onOutdated}
      />
      {selected && (
        <ProgramDays
          // With this key, choices for one instance aren't used for another.
          key={selected.userExperimentInstance.experimentInstanceId}
          content={content}
          wrapper={selected}
          isOver={!running}
          askedDayId={
            selected.userExperimentInstance.experimentInstanceId === userExperimentId
              ? adherenceDayId
              : undefined
          }
          shouldPauseAllMedia={openSheet !== undefined}
        />
      )}
      {running && <ProgramReminder content={content} wrapper={running} />}
      <ActiveProgramDetailsSection
        informationalMediaAssets={content.informationalMediaAssets}
        shouldPauseAllMedia={openSheet !== undefined}
        contentId={contentId}
        contentDescription={content.description}
        additionalInfo={content.additionalInfo}
      />
      <ProgramMetrics
        primaryTag={content.primaryTag}
        additionalTagList={content.additionalTagList}
        contentId={contentId}
      />
      <CompletedResultsCarousel relatedCompletedExperiments={completed} />
      {running && (
        <CancelProgram
          wrapper={running}
          domainId={content.domainId}
          openSheet={openSheet}
          onSheetChange={setOpenSheet}
        />
      )}
    </View>
  );
}
