export { ContentPage, ContentParams } from './ContentPage';
export { useContentInputs } from './useContentInputs';
export { ConnectivityCheckActivityIndicator } from './guards/ConnectivityCheckActivityIndicator';
export { NotUpdated } from './guards/NotUpdated';
export { RenderErrorWrapper } from './guards/RenderErrorWrapper';
export { KnownContent } from './loading/KnownContent';
export { LoadedContent } from './loading/LoadedContent';

// Markdown texts and lists of tags aren't here, as `#ui/markdown` draws them.
export { Attribution } from './header/Attribution';
export { HeroImage } from './header/HeroImage';

export { InformationalMedia } from './media/InformationalMedia';
export { MediaMetadataText } from './media/MediaMetadataText';
export type { MediaPlayback } from './media/MediaPlayer';
export { MediaWidget } from './media/MediaWidget';
export { MusicDJButton } from './media/MusicDJButton';
export { ThirdPartyAttribution } from './media/ThirdPartyAttribution';

export { getNumberLockupFormatByUnit } from './figures/getNumberLockupFormatByUnit';
export { getMetricLinkCallback, navigateToDomain } from './figures/metricLinks';
