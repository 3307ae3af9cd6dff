import type { PropsWithChildren } from 'react';

import {
  isAudioCaptureNotPossibleBecauseOfReason as isBecauseOf,
  isAudioCapturePossible,
} from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { IcoMicStatusDisabled, IcoMicStatusMute } from '#ui/icons';
import { BinaryFeatureAwareComponent } from '#ui/second-generation';

import { useIsBandWithoutVoice } from '../../../data/band';
import { VbmSummaryPageWithToneCapableAccessoryFeature } from '../../../features';
import { vbmL10n, type VbmStringKey } from '../../../strings';
import { navigateToBandGuide } from '../../education';
import { LandingBanner } from './LandingBanner';

const MIC_STATUS_BANNER_TEST_ID = 'vbm-landing-page-mic-off-banner';

// Reasons that the person can change, in order of priority.
const REASONS = ['UserMuted', 'OffWrist', 'UserSleeping'] as const;

type MicDisabledReason = (typeof REASONS)[number];

const TEXTS: Readonly<Record<MicDisabledReason, VbmStringKey>> = {
  UserMuted: 'vbm_band_mic_muted',
  OffWrist: 'vbm_band_mic_off_wrist',
  UserSleeping: 'vbm_band_mic_user_sleeping',
};

function getMicDisabledReason(mask: number | null | undefined): MicDisabledReason | undefined {
  if (typeof mask !== 'number' || isAudioCapturePossible(mask)) return undefined;
  return REASONS.find((reason) => isBecauseOf(reason, mask));
}

/** Tells why the band doesn't listen. While it does, the children show instead. */
export function FeatureAwareMicStatusBanner({ children }: PropsWithChildren) {
  const reason = useStoreSelector(({ common }) =>
    getMicDisabledReason(common?.accessory.audioCapturePossible),
  );
  const text = useIsBandWithoutVoice() ? 'band_without_voice' : reason && TEXTS[reason];
  if (!text) return children;

  return (
    <BinaryFeatureAwareComponent
      {...VbmSummaryPageWithToneCapableAccessoryFeature}
      lockedComponent={children}
      unlockedComponent={
        <LandingBanner
          bannerID="vbm-landing-page-mic-off"
          testID={MIC_STATUS_BANNER_TEST_ID}
          bannerIcon={reason === 'UserMuted' ? IcoMicStatusMute : IcoMicStatusDisabled}
          bodyText={vbmL10n.getString(text)}
          actionIconType="caret"
          onBannerPress={navigateToBandGuide}
        />
      }
    />
  );
}
