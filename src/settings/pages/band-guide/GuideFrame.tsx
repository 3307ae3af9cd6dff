import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getTwoWordDeviceNameSubstitution } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import { VideoOrPicture } from '#onboarding/frame';
import { useUserProfileData } from '#platform/persons';
import { OOBEVideoMetadata, WristPicture } from '#ui/devices';
import { BulletPointsWithIndices, SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

interface GuideFrameProps {
  model: 'rossel' | 'qzv';
  /** The sections for this model. */
  children: ReactNode;
  troubleshooting: ReactNode;
}

const PICTURE_SIZE = 176;

/**
 * The common part of both guides. They begin with how to wear the band, and end with what a reset
 * does.
 */
export function GuideFrame({ model, children, troubleshooting }: GuideFrameProps) {
  const { rosselWrist } = useUserProfileData().userProfile;
  const chosen = useStoreSelector(({ common }) => common?.stagedOobe.profile.rosselWrist);
  // The choice from the set-up is only known until the next start.
  const wrist = rosselWrist ?? chosen ?? 'Left';
  const name = getTwoWordDeviceNameSubstitution(model);

  return (
    <RivuzeNavigationScrollingChildPage title={name.two_word_device_name}>
      <SettingSection title={getString(`band_guide_wearing_${model}_title`)} usePadding>
        <View
          accessible
          role="img"
          aria-label={getString(`band_guide_wrist_${wrist}`)}
          style={styles.picture}
        >
          <VideoOrPicture
            video={OOBEVideoMetadata[model][`PutBand${wrist}`]}
            metricName="BandGuideWearingVideo"
            picture={<WristPicture wrist={wrist} model={model} width={PICTURE_SIZE} />}
          />
        </View>
        <BulletPointsWithIndices
          bulletPoints={([1, 2, 3] as const).map((step) =>
            getString(`band_guide_wearing_${model}_${step}`),
          )}
        />
      </SettingSection>
      {children}
      <SettingSection title={getString('band_guide_troubleshooting_title')} usePadding>
        <View style={styles.items}>
          {troubleshooting}
          <RivuzeText style={styles.details}>
            {getString('band_guide_troubleshooting_reset_factory_details', name)}
          </RivuzeText>
        </View>
      </SettingSection>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginBottom: rivuzeSpacing.base },
  items: { gap: rivuzeSpacing.medium, marginBottom: rivuzeSpacing.medium },
  details: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
