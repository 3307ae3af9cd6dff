import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RivuzeDomainHubCard, type RivuzeDomainHubCardProps } from './RivuzeDomainHubCard';

const PICTURE = { width: 174, height: 142 };

export interface RivuzeDomainHubCardFtueProps extends Omit<
  RivuzeDomainHubCardProps,
  'containerStyle' | 'children'
> {
  /** A picture, centered in an area of 174 by 142. */
  ftueImage: ReactNode;
  message: string;
  ctaText: string;
  /** Called when the link is pressed. By default the link does what the card does. */
  ctaOnPress?: () => void;
}

/** The hub card of a domain that the person hasn't used yet. */
export function RivuzeDomainHubCardFtue(props: RivuzeDomainHubCardFtueProps) {
  const { ftueImage, message, ctaText, ctaOnPress = props.onPress, ...card } = props;

  return (
    <RivuzeDomainHubCard {...card}>
      <View style={styles.column}>
        <View style={styles.picture}>{ftueImage}</View>
        <RivuzeText numberOfLines={2} style={styles.message}>
          {message}
        </RivuzeText>
        <View style={styles.link}>
          <RivuzeLinkButton size="small" text={ctaText} onPress={ctaOnPress} />
        </View>
      </View>
    </RivuzeDomainHubCard>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: rivuzeSpacing.small },
  picture: { ...PICTURE, alignItems: 'center', justifyContent: 'center' },
  message: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
  link: { paddingVertical: rivuzeSpacing.small },
});
