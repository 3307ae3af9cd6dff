import { Gender } from '#platform/health-data';
import { RivuzeBulletPointList } from '#ui/lists';
import { helpTextStyles } from '#ui/sheets';
import { RivuzeText } from '#ui/text';

import { VbcAnalyticsPixel } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { TutorialCard, type TutorialCardProps } from './TutorialCard';
import { useVbcVideo, type VbcVideo } from './videos';

/** All other properties go to the card, and override its own. */
interface CardProps extends Partial<TutorialCardProps> {
  gender?: Gender;
}

interface CardDefinition extends Omit<TutorialCardProps, 'video'> {
  trackName: string;
  videos: { male: VbcVideo; other: VbcVideo };
}

const createTutorialCard = ({ trackName, videos, ...own }: CardDefinition) =>
  function Card({ gender, ...props }: CardProps) {
    const video = useVbcVideo(gender === Gender.Male ? videos.male : videos.other);
    return (
      <>
        <VbcAnalyticsPixel trackName={trackName} />
        <TutorialCard {...own} video={video} {...props} />
      </>
    );
  };

export const ClothingTutorialCard = createTutorialCard({
  trackName: 'vbc_tutorial_clothing',
  testID: 'vbcTutorialClothing',
  videos: { male: 'TutorialClothingMale', other: 'TutorialClothingFemale' },
  title: vbcLocalization('vbc_tutorial_clothing_title'),
  subtitle: vbcLocalization('vbc_tutorial_clothing_subtitle'),
});

export const HairTutorialCard = createTutorialCard({
  trackName: 'vbc_tutorial_hair',
  testID: 'vbcTutorialHair',
  videos: { male: 'TutorialHairMale', other: 'TutorialHairFemale' },
  title: vbcLocalization('vbc_tutorial_hair_title'),
  subtitle: vbcLocalization('vbc_tutorial_hair_subtitle'),
});

export const LightingTutorialCard = createTutorialCard({
  trackName: 'vbc_tutorial_lighting',
  testID: 'vbcTutorialLighting',
  videos: { male: 'TutorialLightingMale', other: 'TutorialLightingFemale' },
  title: vbcLocalization('vbc_tutorial_lighting_title'),
  subtitle: vbcLocalization('vbc_tutorial_lighting_subtitle'),
  help: {
    link: vbcLocalization('vbc_tutorial_lighting_help_link'),
    title: vbcLocalization('vbc_tutorial_lighting_help_title'),
  },
  children: (
    <>
      <VbcAnalyticsPixel trackName="vbc_tutorial_lighting_help" />
      <RivuzeText role="heading" aria-level={3} style={helpTextStyles.subheader}>
        {vbcLocalization('vbc_tutorial_help_do')}
      </RivuzeText>
      <RivuzeBulletPointList
        size="base"
        testID="vbcMoreLightningOptions"
        texts={[
          vbcLocalization('vbc_tutorial_lighting_help_do_1'),
          vbcLocalization('vbc_tutorial_lighting_help_do_2'),
          vbcLocalization('vbc_tutorial_lighting_help_do_3'),
        ]}
      />
      <RivuzeText role="heading" aria-level={3} style={helpTextStyles.subheader}>
        {vbcLocalization('vbc_tutorial_help_dont')}
      </RivuzeText>
      <RivuzeBulletPointList
        size="base"
        texts={[
          vbcLocalization('vbc_tutorial_lighting_help_dont_1'),
          vbcLocalization('vbc_tutorial_lighting_help_dont_2'),
        ]}
      />
    </>
  ),
});

export const PlacementTutorialCard = createTutorialCard({
  trackName: 'vbc_tutorial_placement',
  testID: 'vbcTutorialPlacement',
  videos: { male: 'TutorialPlacementMale', other: 'TutorialPlacementFemale' },
  title: vbcLocalization('vbc_tutorial_placement_title'),
  subtitle: vbcLocalization('vbc_tutorial_placement_subtitle'),
  help: {
    link: vbcLocalization('vbc_tutorial_placement_help_link'),
    title: vbcLocalization('vbc_tutorial_placement_help_title'),
  },
  children: (
    <>
      <RivuzeText style={helpTextStyles.subtitle}>
        {vbcLocalization('vbc_tutorial_placement_help_subtitle')}
      </RivuzeText>
      <VbcAnalyticsPixel trackName="vbc_tutorial_placement_help" />
      <RivuzeBulletPointList
        size="base"
        testID="vbcPlacementHelp"
        texts={[
          vbcLocalization('vbc_tutorial_placement_help_do_1'),
          vbcLocalization('vbc_tutorial_placement_help_do_2'),
          vbcLocalization('vbc_tutorial_placement_help_do_3'),
        ]}
      />
    </>
  ),
});

export const VolumeTutorialCard = createTutorialCard({
  trackName: 'vbc_tutorial_volume',
  testID: 'vbcTutorialVolume',
  videos: { male: 'VolumeCheck', other: 'VolumeCheck' },
  title: vbcLocalization('vbc_tutorial_volume_title'),
  subtitle: vbcLocalization('vbc_tutorial_volume_subtitle'),
});

export const PositionTutorialCard = createTutorialCard({
  trackName: 'vbc_tutorial_level',
  testID: 'vbcTutorialPosition',
  videos: { male: 'TutorialPositionMale', other: 'TutorialPositionFemale' },
  title: vbcLocalization('vbc_tutorial_position_title'),
  subtitle: vbcLocalization('vbc_tutorial_position_subtitle'),
});
