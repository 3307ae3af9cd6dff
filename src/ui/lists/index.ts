export { RivuzeListHeader } from './rows/RivuzeListHeader';
export { RivuzeListItem } from './rows/RivuzeListItem';
export { RivuzeListItemToggle } from './rows/RivuzeListItemToggle';
export { RowArrow } from './rows/Row';
export { RowLine, RowList } from './rows/RowList';
export { RivuzeNotificationToggleCard } from './RivuzeNotificationToggleCard';

export { IconContainerStyleEnum } from './settings/iconContainerStyles';
export { SettingSection } from './settings/SettingSection';
export { SettingSectionItem, type SettingSectionItemProps } from './settings/SettingSectionItem';

export { type BiometricRow, RivuzeBiometricList } from './biometrics/RivuzeBiometricList';
export { RivuzeHealthDataMetricList } from './health-data/RivuzeHealthDataMetricList';
export { RivuzeHealthDataSessionAggregateList } from './health-data/RivuzeHealthDataSessionAggregateList';
export { RivuzeHealthDataSessionList } from './health-data/RivuzeHealthDataSessionList';

export { BulletPointsWithIndices } from './points/BulletPointsWithIndices';
export { RivuzeBulletPointList } from './points/RivuzeBulletPointList';
export { RivuzeNumberedList } from './points/RivuzeNumberedList';

export { calcCardSize } from './swiper/cardSizes';
export { RivuzeCarouselTitle } from './swiper/RivuzeCarouselTitle';
export {
  RivuzeHorizontalSwiperSection,
  type RivuzeHorizontalSwiperSectionProps,
} from './swiper/RivuzeHorizontalSwiperSection';
export { RivuzePaginationDots } from './swiper/RivuzePaginationDots';

export {
  resetEducationCarouselDismissStates,
  shouldShowEducationCarousel,
} from './education/dismissStates';
export { RivuzeDomainEducationCarousel } from './education/RivuzeDomainEducationCarousel';
export type { EducationCardProps } from './education/RivuzeDomainEducationCarouselCard';
