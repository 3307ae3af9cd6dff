export { getSurveyHost } from './getSurveyHost';
export { setCookies } from './setCookies';
