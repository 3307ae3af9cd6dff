// The pages on which a voice profile is made.

export { CombinedUtteranceError, EnrollmentGenericError } from './errorPages';
export { EnrollmentPromptContainer } from './prompts/EnrollmentPromptContainer';
export { CreateVoiceProfile } from './start/CreateVoiceProfile';
