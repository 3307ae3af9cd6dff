export { createAssessmentUploads, type AssessmentUploads } from './assessmentUploads';
export { clearVideoContent, newTakeDirectory } from './films';
export type { Take } from './FilmUpload';
