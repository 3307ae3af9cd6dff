export { adjustForSmallScreens } from './adjustForSmallScreens';
export { calculateColumns, type ColumnGrid } from './calculateColumns';
export { InlineImage } from './InlineImage';
export { ToneListHeaderView } from './ToneListHeaderView';
export { UnreachableCaseError } from './UnreachableCaseError';
export { vbmTrackAnalytics } from './vbmTrackAnalytics';

// Set-up pages.
export { OOBEPageContainer } from './setup/OOBEPageContainer';
export { VbmOobeHeader, type VbmOobeHeaderHandle } from './setup/VbmOobeHeader';

export {
  DeleteConversationBottomSheet,
  TEST_ID_DELETE_CANCEL,
  TEST_ID_DELETE_CONFIRM,
} from './sheets/DeleteConversationBottomSheet';
export {
  type ButtonConfig,
  createButtonConfig,
  ToneGenericDoubleStackBottomSheet,
} from './sheets/ToneGenericDoubleStackBottomSheet';

export { ActivitySpinner, ToneActivityIndicator } from './loading';
export * from './textSizes';

// How much of each emotion was heard.
export { getHistogramData, hasHistogramData, type HistogramType } from './histograms/histogramRows';
export { LabeledEmotionHistogram } from './histograms/LabeledEmotionHistogram';
export { getPEBinPercentagesFromSessions } from './histograms/percentages';
export { UnlabeledEmotionHistogram } from './histograms/UnlabeledEmotionHistogram';

// What is told of a conversation or a moment.
export { EMOTION_DESCRIPTORS_TEST_ID, EmotionDescriptors } from './session/EmotionDescriptors';
export { EventTime, EventTimeDisplayDate, NullEventValue } from './session/EventTime';
export { MomentCardHeader } from './session/MomentCardHeader';
export { ToneModeIcon, ToneModeLabel } from './session/ToneModeIcon';
