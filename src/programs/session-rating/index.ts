export { SessionResultsScoreRating } from './SessionResultsScoreRating';
