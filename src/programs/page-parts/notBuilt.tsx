// Not built yet: each component gets a file of its own, and this one goes.

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PageStatus } from '#platform/catalog';
import type { MediaItem, MediaPlaylist, NavigationTag } from '#programs/base';
import type { UnitSystem } from '#programs/data';
import { createNumberLockupFormatPropsEmpty, type NumberLockupFormatProps } from '#ui/numbers';

// Parts of detail pages. Their server's widgets use them too.

interface HeroImageProps {
  pageStatus: PageStatus;
  heroImageUrl?: string;
  heroButtonText: string;
  heroButtonOnPress: () => void;
  /** Some pages can't start what is shown. */
  disabled?: boolean;
}
export const HeroImage = (_props: HeroImageProps): ReactNode => null;

interface TagListProps {
  tags: readonly string[];
  tagOnPress: (text: string) => void;
  title?: string;
  alignment?: 'LEFT' | 'RIGHT' | 'CENTER';
  containerStyle?: StyleProp<ViewStyle>;
}
export const TagList = (_props: TagListProps): ReactNode => null;

interface AttributionProps {
  providerName: string;
  /** The logo's address. */
  providerLogoAsset?: string;
  onPress?: (providerName: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
}
export const Attribution = (_props: AttributionProps): ReactNode => null;

interface LabMarkdownProps {
  children: string;
  containerStyle?: StyleProp<ViewStyle>;
}
export const LabMarkdown = (_props: LabMarkdownProps): ReactNode => null;

// Films and sounds.

interface ThirdPartyAttributionProps {
  provider?: string;
  style?: StyleProp<ViewStyle>;
}
export const ThirdPartyAttribution = (_props: ThirdPartyAttributionProps): ReactNode => null;

interface MediaMetadataTextProps {
  mediaAsset?: MediaItem;
}
export const MediaMetadataText = (_props: MediaMetadataTextProps): ReactNode => null;

export interface MediaPlayback {
  assetId: string;
  /** In seconds, as the duration. */
  position: number;
  duration: number;
}

interface MediaWidgetProps {
  mediaAssetPlaylists: readonly MediaPlaylist[];
  startingIndex?: number;
  requestPauseHook?: boolean;
  requestStopHook?: boolean;
  requestPlayerAutoStart?: boolean;
  startInFullScreen?: boolean;
  /** "PROGRAM", "WORKOUT", "ProgramInformational": for analytics. */
  contentType: string;
  contentId: string;
  timerName?: string;
  testID?: string;
  /** The playback has begun, or goes on after a pause. */
  onPlay?: () => void;
  onPause?: () => void;
  /** About once a second. */
  onTime?: (playback: MediaPlayback) => void;
  /** The last one has been played to its end. */
  onComplete?: () => void;
  onError?: () => void;
}
/** Plays what a program or a workout has, one after the other. */
export const MediaWidget = (_props: MediaWidgetProps): ReactNode => null;
export const convertMediaListToPlaylist = (
  _mediaAssets: readonly MediaItem[],
): MediaPlaylist[] => [];

interface InformationalMediaProps {
  mediaAssets: readonly MediaItem[];
  sourcePageName: string;
  pauseAllMediaHook?: boolean;
  contentId: string;
}
export const InformationalMedia = (_props: InformationalMediaProps): ReactNode => null;

interface MusicDJButtonProps {
  onPress: () => void;
}
export const MusicDJButton = (_props: MusicDJButtonProps): ReactNode => null;

// Links from a program's metrics into the other domains.

export const getMetricLinkCallback =
  (
    _tag: Pick<NavigationTag, 'navigationDomain' | 'metricPage'>,
    _contentId: string,
  ): (() => void) =>
  () => {};
/** To its domain's page, by the metric's key: "VBC", "Tone". */
export const navigateToDomain =
  (_domainKey: string, _contentId: string): (() => void) =>
  () => {};

/** A result's value, by its display unit. */
export const getNumberLockupFormatByUnit = (
  _value: number | undefined,
  _unit: string,
  _unitSystem: UnitSystem,
): NumberLockupFormatProps => createNumberLockupFormatPropsEmpty();
