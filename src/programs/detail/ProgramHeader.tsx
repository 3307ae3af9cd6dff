import { StyleSheet, View } from 'react-native';

import {
  getBadgingContext,
  LabImage,
  useLabDomain,
  type ProgramDetailComponents,
} from '#programs/base';
import { ExperimentMetadataLabel, Tag } from '#programs/cards';
import { ThirdPartyAttribution } from '#programs/page-parts';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const HERO_IMAGE_SIZE = 144;
/** The shape of the catalog's pictures. */
const RATIO = 16 / 9;
const BAND_HEIGHT = 120;

interface ProgramHeaderProps {
  content: ProgramDetailComponents;
  /** Whether the person follows the program now. */
  isActive: boolean;
}

/** Shows the program's title, who offers it, and its picture. */
export function ProgramHeader({ content, isActive }: ProgramHeaderProps) {
  const { contentIdentifier, contentImage = '', pageStatus } = content;
  const imageSrc = useLabDomain((lab) => lab.labImageIdsToSrc.get(contentImage));
  const ownStatus = useLabDomain(getBadgingContext).get(contentIdentifier.contentId);
  // The page may still call a canceled program "in progress".
  const status = ownStatus ?? (pageStatus === 'InProgress' ? 'None' : pageStatus);

  return (
    <View style={[styles.header, isActive && styles.band]}>
      <View style={styles.words}>
        {status !== 'None' && <Tag status={status} />}
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {content.detailPageTitle ?? content.contentTitle}
        </RivuzeText>
        <ThirdPartyAttribution
          provider={content.provider?.name}
          style={isActive && styles.onBand}
        />
        {content.duration && (
          <ExperimentMetadataLabel
            contentType="PROGRAM"
            leftMetadata={content.duration.description}
            isOnTint={isActive}
          />
        )}
      </View>
      <LabImage
        src={imageSrc}
        width={HERO_IMAGE_SIZE}
        height={HERO_IMAGE_SIZE / RATIO}
        styleOverride={styles.picture}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
  },
  band: { minHeight: BAND_HEIGHT, backgroundColor: rivuzeColorsV2.brand000 },
  onBand: { color: rivuzeColorsV2.core800 },
  words: { flex: 1, gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  picture: { borderRadius: cornerRadius },
});
