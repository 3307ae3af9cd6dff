export { ActivitySessionDetailsPageFc } from './page/ActivitySessionDetailsPageFc';
export type { ErrorBannerContent } from './page/notices';
