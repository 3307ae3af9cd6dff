import { useCallback, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  NUTRITION_ERROR_LOG_TAG,
  tipCardImpressionEvent,
  TipCardTapEvent,
} from '#nutrition/base';
import { nutritionTipClient } from '#nutrition/client';
import { NutritionAspectRatioImage } from '#nutrition/eating-styles';
import { getDeviceWidth } from '#nutrition/parts';
import { IconCloseBrand650 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { useAsyncLoader } from '#platform/loading';
import { describeError, Log } from '#platform/utilities';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  disabledOpacity,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface TipCardHeaderProps {
  headerText: string;
  headerSubtitle: string;
  onPress: () => void;
}

function TipCardHeader({ headerText, headerSubtitle, onPress }: TipCardHeaderProps) {
  // The impression is logged each time that the tip is drawn.
  useEffect(() => {
    logNutritionAnalyticsEvent('tip_card_viewed');
    logNutritionStandardizedEvent(tipCardImpressionEvent);
  });

  return (
    <>
      <View style={styles.header}>
        <RivuzeText role="heading" aria-level={2} style={styles.headerText}>
          {headerText}
        </RivuzeText>
        <Pressable
          role="button"
          aria-label={getString('tip_card_close_button_accessibility_label')}
          accessibilityHint={getString('tip_card_close_button_accessibility_hint')}
          onPress={onPress}
          hitSlop={rivuzeSpacing.medium / 2}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <IconCloseBrand650 width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
        </Pressable>
      </View>
      <RivuzeText style={styles.subtitle}>{headerSubtitle}</RivuzeText>
    </>
  );
}

interface TipCardProps {
  headerText: string;
  headerSubtitle: string;
  description: string;
  /** The key under which the tip is stored as closed. */
  tipKey: string;
  imageUrl: string | Picture;
}

function Tip({ tipKey, imageUrl, description, ...header }: TipCardProps) {
  const [isClosed, setIsClosed] = useState(false);
  const askWhetherSeen = useCallback(() => nutritionTipClient.hasTipBeenSeen(tipKey), [tipKey]);
  // Nothing is shown until this is known, or if it can't be read.
  const { value: wasSeen } = useAsyncLoader(askWhetherSeen, true);
  if (wasSeen || isClosed) return null;

  function close() {
    setIsClosed(true);
    logNutritionAnalyticsEvent('tip_card_clicked_close');
    logNutritionStandardizedEvent(TipCardTapEvent);
    nutritionTipClient
      .storeTips(tipKey)
      .catch((reason: unknown) =>
        Log.error(NUTRITION_ERROR_LOG_TAG, `A tip will come back: ${describeError(reason)}`),
      );
  }

  return (
    <View style={styles.card}>
      <TipCardHeader {...header} onPress={close} />
      <NutritionAspectRatioImage
        imageWidth={getDeviceWidth() - 4 * rivuzeSpacing.medium}
        imageUrl={imageUrl}
        styleOverride={styles.picture}
      />
      <RivuzeText testID="tip-card-description" style={styles.description}>
        {description}
      </RivuzeText>
    </View>
  );
}

/** A tip that shows until the person closes it. */
export const TipCard = (props: TipCardProps) => <Tip key={props.tipKey} {...props} />;

const styles = StyleSheet.create({
  card: {
    margin: rivuzeSpacing.medium,
    padding: rivuzeSpacing.medium,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  headerText: { ...rivuzeFontsV2.capsSmall, flexShrink: 1, color: rivuzeColorsV2.brand700 },
  pressed: { opacity: disabledOpacity },
  subtitle: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brand700 },
  picture: { marginVertical: rivuzeSpacing.base, borderRadius: cornerRadius, overflow: 'hidden' },
  description: { ...rivuzeFontsV2.paragraphBase, color: rivuzeColorsV2.core800 },
});
