// The pages on which a voice profile is created.

export { CombinedUtteranceError, EnrollmentGenericError } from './errorPages';
export { EnrollmentPromptContainer } from './prompts/EnrollmentPromptContainer';
export { CreateVoiceProfile } from './start/CreateVoiceProfile';
