export { EditableSleepRow } from './EditableSleepRow';
