export { createExaminer } from './checks/createExaminer';
export { startPhone } from './startPhone';
export { startShell } from './startShell';
export { createHand, type Hand } from './touch/createHand';
export { createPageOpener } from './touch/createPageOpener';
