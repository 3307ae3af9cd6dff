export { createWorkflow as createEducationWorkflow } from './education/createWorkflow';
export { educationRestoreSettings } from './education/educationFlag';
export {
  createWorkflow as createPutOnBandWorkflow,
  putOnBandRestoreSettings,
} from './put-on-band/createWorkflow';
