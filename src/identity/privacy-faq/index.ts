export { fetchPrivacyFaqUrl, usePrivacyFaqUrl } from './privacyFaqUrl';
