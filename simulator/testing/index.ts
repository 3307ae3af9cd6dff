export { resizeWindow } from './giveElementsASize';
export { hasSettled } from './hasSettled';
export { killAtEveryStep } from './killAtEveryStep';
export { killApplication, launch, restartApplication, startApplication } from './launch';
export { letAnimationsTakeTime } from './letAnimationsTakeTime';
export { openPage } from './openPage';
export { renderPages } from './renderPages';
