export { createExaminer, type Examiner } from './checks/createExaminer';
export { startPhone } from './startPhone';
export { startShell, type Shell } from './startShell';
export { createHand, type Hand } from './touch/createHand';
export { createPageOpener } from './touch/createPageOpener';
