export { adjustForSmallScreens } from './adjustForSmallScreens';
export { calculateColumns } from './calculateColumns';
export { InlineImage } from './InlineImage';
export { ToneListHeaderView } from './ToneListHeaderView';
export { vbmTrackAnalytics } from './vbmTrackAnalytics';

// Set-up pages:
export { OOBEPageContainer } from './setup/OOBEPageContainer';
export { VbmOobeHeader, type VbmOobeHeaderHandle } from './setup/VbmOobeHeader';

export {
  DeleteConversationBottomSheet,
  TEST_ID_DELETE_CONFIRM,
} from './sheets/DeleteConversationBottomSheet';
export {
  createButtonConfig,
  ToneGenericDoubleStackBottomSheet,
} from './sheets/ToneGenericDoubleStackBottomSheet';

export { ActivitySpinner, ToneActivityIndicator } from './loading';
export * from './textSizes';

// The shares of the emotions:
export { getHistogramData, hasHistogramData } from './histograms/histogramRows';
export { LabeledEmotionHistogram } from './histograms/LabeledEmotionHistogram';
export { getPEBinPercentagesFromSessions } from './histograms/percentages';
export { UnlabeledEmotionHistogram } from './histograms/UnlabeledEmotionHistogram';

// Parts about a conversation or a moment:
export { EMOTION_DESCRIPTORS_TEST_ID, EmotionDescriptors } from './session/EmotionDescriptors';
export { EventTime, EventTimeDisplayDate } from './session/EventTime';
export { MomentCardHeader } from './session/MomentCardHeader';
export { ToneModeIcon } from './session/ToneModeIcon';
