export { startPhone } from './startPhone';
export { startShell, type Shell } from './startShell';
export { createHand, type Hand } from './touch/createHand';
