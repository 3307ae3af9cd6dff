export type { Banner } from './Banner';
export { bannerApi, clearBannerStore } from './bannerApi';
export { FailureBanner } from './FailureBanner';
export { RivuzeBanner } from './RivuzeBanner';
export { RivuzeBannerList } from './RivuzeBannerList';
