export {
  ActivitySessionDetailsPageFc,
  type ErrorBannerContent,
} from './page/ActivitySessionDetailsPageFc';
