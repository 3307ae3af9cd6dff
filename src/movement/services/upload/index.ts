export { createAssessmentUploads, type AssessmentUploads, type Take } from './assessmentUploads';
export { clearVideoContent, newTakeDirectory } from './films';
