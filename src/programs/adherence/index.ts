export { AudioDJBottomSheet } from './AudioDJBottomSheet';
export { AdherenceCarousel, BaseAdherenceCarousel } from './carousel/AdherenceCarousel';
export { AdherenceBottomSheet } from './widget/AdherenceBottomSheet';
export { AdherenceWidgetV2 } from './widget/AdherenceWidgetV2';
export { DailyMedia } from './widget/DailyMedia';
export { ProgramNotificationBlock } from './reminder/ProgramNotificationBlock';
export { ReminderSettingContent } from './reminder/ReminderSettingContent';
