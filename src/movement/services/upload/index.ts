export { createAssessmentUploads, type AssessmentUploads } from './assessmentUploads';
export {
  type FilmedAssessment,
  forgetFilmedAssessment,
  noteFilmedAssessment,
  noteRefusal,
  noteSent,
} from './filmedAssessments';
export { clearLeftovers, clearVideoContent } from './films';
export type { Take } from './FilmUpload';
export { newTakeDirectory } from './newTakeDirectory';
