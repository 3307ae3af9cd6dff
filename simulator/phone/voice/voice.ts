// Loading it gives the phone its modules.
import './toneSettings';
import './transforms';
import { listConversations } from './conversationStore';
import { voiceEnrolment } from './enrolment';
import './sessions';
import { toneUploads } from './uploadQueue';
import { toneSettings, voiceMemory } from './voiceMemory';

/** What the phone holds of people's voices, and what can be done about it. */
export const voice = {
  ...voiceEnrolment,
  /** All that the phone holds of one person's voice, whoever is signed in. */
  of: (personId: string) => ({
    ...voiceMemory.of(personId),
    settings: toneSettings.of(personId),
    conversations: listConversations(personId),
    uploads: toneUploads.items().filter((item) => item.personId === personId),
  }),
};
