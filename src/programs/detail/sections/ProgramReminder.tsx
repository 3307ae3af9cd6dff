/*
 * Picks this instance's reminder settings from the shared lab state, and hands them to the
 * notification block with the catalog's reminder and the ids.
 */
import { ProgramNotificationBlock } from '#programs/adherence';
import {
  useLabDomain,
  type ProgramDetailComponents,
  type UserExperimentWrapper,
} from '#programs/base';

interface ProgramReminderProps {
  content: ProgramDetailComponents;
  wrapper: UserExperimentWrapper;
}

/** Shows the daily reminder when the person's setting has been read. */
export function ProgramReminder({ content, wrapper }: ProgramReminderProps) {
  const { experimentInstanceId } = wrapper.userExperimentInstance;
  const { contentId, revisionId } = content.contentIdentifier;
  const settings = useLabDomain((lab) => lab.adherenceReminderSettings);
  // Hides the block only while the whole map is missing. If the map lacks this instance, the block
  // is still drawn, with undefined settings.
  if (!settings) return null;
  return (
    <ProgramNotificationBlock
      adherenceReminder={content.adherenceReminder}
      userExperimentAdherenceReminderSettings={settings[experimentInstanceId]}
      userExperimentInstanceId={experimentInstanceId}
      catalogExperimentId={contentId}
      catalogExperimentRevisionId={revisionId}
    />
  );
}
