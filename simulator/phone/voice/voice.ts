// Loading this file gives the phone its modules.
import './toneSettings';
import './transforms';
import { listConversations } from './conversationStore';
import { voiceEnrolment } from './enrolment';
import './sessions';
import { toneUploads } from './uploadQueue';
import { toneSettings, voiceMemory } from './voiceMemory';

/** The phone's data on people's voices, and controls for it. */
export const voice = {
  ...voiceEnrolment,
  /** All voice data of one person on the phone, whoever is signed in. */
  of: (personId: string) => ({
    ...voiceMemory.of(personId),
    settings: toneSettings.of(personId),
    conversations: listConversations(personId),
    uploads: toneUploads.items().filter((item) => item.personId === personId),
  }),
};
