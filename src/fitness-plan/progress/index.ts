export { _DadeProgressWidget, DadeProgressWidget } from './DadeProgressWidget';
export { DadeStaticTargetScores } from './goalTexts';
