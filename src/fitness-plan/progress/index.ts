export { ChartFigureContext, ChartFigureProvider } from './ChartFigureContext';
export { _DadeProgressWidget, DadeProgressWidget, IfMeasured } from './DadeProgressWidget';
export { DadeStaticTargetScores } from './goalTexts';
export {
  navigateToBodyFatDetailPage,
  navigateToMovementResultsPage,
  navigateToMuscleMassDetailPage,
  navigateToRhrBiometricDetailPage,
} from './metricPages';
