import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

export interface EducationCardProps {
  title: string;
  description: string;
  visual?: Picture;
  onPress?: () => void;
  pressLinkTitle?: string;
  /** Whether this is the last card, which offers to dismiss the carousel. */
  isEndCard?: boolean;
}

const VISUAL_HEIGHT = 120;

export function RivuzeDomainEducationCarouselCard({
  title,
  description,
  visual: Visual,
  onPress,
  pressLinkTitle = getString('education_learn_more'),
  isEndCard,
  onDismiss,
}: EducationCardProps & { onDismiss: () => void }) {
  return (
    <View style={styles.card}>
      {Visual && <Visual width="100%" height={VISUAL_HEIGHT} />}
      <View style={styles.texts}>
        <RivuzeText role="heading" aria-level={3} style={styles.title}>
          {title}
        </RivuzeText>
        <RivuzeText style={styles.description}>{description}</RivuzeText>
      </View>
      <View style={styles.links}>
        {onPress && (
          <RivuzeLinkButton text={pressLinkTitle} accessibilityHint={title} onPress={onPress} />
        )}
        {isEndCard && <RivuzeLinkButton text={getString('education_done')} onPress={onDismiss} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: rivuzeSpacing.base, padding: rivuzeSpacing.insideGutter },
  texts: { flexGrow: 1, gap: rivuzeSpacing.tiny },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  description: { color: rivuzeColorsV2.secondaryText },
  links: { alignItems: 'flex-start', gap: rivuzeSpacing.large },
});
