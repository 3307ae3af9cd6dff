import { useEffect } from 'react';

import { sendAppDomainLogEvent } from '#platform/analytics';
import { RivuzeInvalidInputErrorModal } from '#ui/sheets';

import { getString } from '../strings';
import type { PersonalizationModalType } from './results';

const MODALS = {
  maxUsersCreated: {
    title: 'profile_setup_error_title',
    instructions: 'profile_setup_max_profile_error_instructions',
    event: 'pg_pcs__max_profiles_error_shown',
  },
  deletionInProgress: {
    title: 'profile_setup_deletion_in_progress_error',
    instructions: 'profile_setup_deletion_in_progress_error_instructions',
    event: 'pg_pcs__deletion_in_progress_error_shown',
  },
  duplicateChildActor: {
    title: 'profile_setup_error_title',
    instructions: 'profile_setup_child_profile_error_instructions',
    event: 'pg_pcs__dupe_child_actor_error_shown',
  },
  duplicateIneligibleActor: {
    title: 'profile_setup_error_title',
    instructions: 'profile_setup_ineligible_profile_error_instructions',
    event: 'pg_pcs__dupe_ineligible_actor_error_shown',
  },
} as const;

interface PersonalizationErrorModalProps {
  modalType?: PersonalizationModalType;
  onClose: () => void;
}

/** Explains a refusal, and sends its analytics event. */
export function PersonalizationErrorModal({ modalType, onClose }: PersonalizationErrorModalProps) {
  const modal = modalType && MODALS[modalType];
  useEffect(() => {
    if (modal) sendAppDomainLogEvent(modal.event);
  }, [modal]);

  if (!modal) return null;
  return (
    <RivuzeInvalidInputErrorModal
      visible
      title={getString(modal.title)}
      instructionMessage={getString(modal.instructions)}
      handleClose={onClose}
    />
  );
}
