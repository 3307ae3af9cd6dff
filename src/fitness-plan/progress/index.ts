export { ChartFigureContext, ChartFigureProvider } from './ChartFigureContext';
export { _DadeProgressWidget, DadeProgressWidget } from './DadeProgressWidget';
export { DadeStaticTargetScores } from './goalTexts';
export {
  navigateToBodyFatDetailPage,
  navigateToMovementResultsPage,
  navigateToMuscleMassDetailPage,
  navigateToRhrBiometricDetailPage,
} from './metricPages';
