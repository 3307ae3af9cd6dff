import { type ComponentType, memo, type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { extendsBaseProps } from '#ui/base';
import { spinnerAnimation as VbcSpinner } from '#ui/icons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { VbcAnalyticsPixel } from '../../common/views';
import {
  bodyModelBackground as BodyModelBackground,
  VbcEmptyPhotoF,
  VbcEmptyPhotoM,
  VbcFiguresEmptyF,
  VbcFiguresEmptyM,
  VbcFiguresEmptyMessage,
  VbcFiguresEmptyMessagePressed,
  VbcSilhouetteF,
  VbcSilhouetteM,
} from '../../pictures';
import type { VbcScan } from '../../store';
import { vbcLocalization, type VbcStringKey } from '../../strings';
import { figureArea } from './places';

type Gender = VbcScan['gender'];

interface PlaceholderProps {
  gender: Gender;
  /** Whether this stands for a body model. By default, it stands for photos. */
  displayBodyModel?: boolean;
}

const FILLING = { width: '100%', height: '100%' } as const;

/** The room behind a body model, or the plain ground behind photos. */
export function Backdrop({ displayBodyModel }: Pick<PlaceholderProps, 'displayBodyModel'>) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.ground]}>
      {displayBodyModel && <BodyModelBackground {...FILLING} preserveAspectRatio="none" />}
    </View>
  );
}

function Figure({ picture: Picture, color }: { picture: ComponentType<SvgProps>; color?: string }) {
  return (
    <View style={[figureArea, styles.figure]}>
      <Picture {...FILLING} color={color} />
    </View>
  );
}

const EMPTY_FIGURES = {
  model: { Female: VbcFiguresEmptyF, Male: VbcFiguresEmptyM },
  photo: { Female: VbcEmptyPhotoF, Male: VbcEmptyPhotoM },
};
const SILHOUETTES = { Female: VbcSilhouetteF, Male: VbcSilhouetteM };

interface BodyModelErrorViewProps extends PlaceholderProps {
  infoButtonText: string;
  onPressInfoButton: () => void;
}

/** A figure that says what is missing. */
const BodyModelErrorView = memo(function BodyModelErrorView(props: BodyModelErrorViewProps) {
  const { gender, displayBodyModel, infoButtonText, onPressInfoButton } = props;

  return (
    <View style={styles.fill}>
      <Backdrop displayBodyModel={displayBodyModel} />
      <Figure picture={EMPTY_FIGURES[displayBodyModel ? 'model' : 'photo'][gender]} />
      <View style={[figureArea, styles.bubblePlace]}>
        <Pressable
          {...extendsBaseProps({
            accessibilityRole: 'button',
            accessibilityLabel: infoButtonText,
          })}
          onPress={onPressInfoButton}
          style={styles.bubble}
        >
          {({ pressed }) => {
            const Bubble = pressed ? VbcFiguresEmptyMessagePressed : VbcFiguresEmptyMessage;
            return (
              <>
                <View style={StyleSheet.absoluteFill}>
                  <Bubble {...FILLING} />
                </View>
                <RivuzeText numberOfLines={2} adjustsFontSizeToFit style={styles.message}>
                  {infoButtonText}
                </RivuzeText>
              </>
            );
          }}
        </Pressable>
      </View>
    </View>
  );
});

interface ExplainedProps extends PlaceholderProps {
  title: VbcStringKey;
  description: VbcStringKey;
  trackName: string;
}

function Explained({ gender, displayBodyModel, title, description, trackName }: ExplainedProps) {
  const [showHelpBottomSheet, setShowHelpBottomSheet] = useState(false);
  const toggle = () => setShowHelpBottomSheet((isShown) => !isShown);
  const text = vbcLocalization(title);

  return (
    <>
      <BodyModelErrorView
        gender={gender}
        displayBodyModel={displayBodyModel}
        infoButtonText={inCapitals(text)}
        onPressInfoButton={toggle}
      />
      <RivuzeBottomSheet visible={showHelpBottomSheet} onCloseTouch={toggle} title={text}>
        {showHelpBottomSheet && <VbcAnalyticsPixel trackName={trackName} />}
        <RivuzeText>{vbcLocalization(description)}</RivuzeText>
      </RivuzeBottomSheet>
    </>
  );
}

export const CannotRenderBodyModel = ({ gender }: { gender: Gender }): ReactNode => (
  <Explained
    gender={gender}
    displayBodyModel
    title="vbc_no_body_model_title"
    description="vbc_no_body_model_description"
    trackName="vbc_no_body_model_available_info"
  />
);

export const NoImagesAvailableView = (props: PlaceholderProps): ReactNode => (
  <Explained
    {...props}
    title="vbc_no_images_available_title"
    description="vbc_no_images_available_description"
    trackName="vbc_no_images_available_info"
  />
);

/** The color of the model's own plain tone. */
const SILHOUETTE_COLOR = '#E7D4B4';

/** Shows while the model or the photos are loading. */
export const BodyModelLoadingView = memo(function BodyModelLoadingView(props: PlaceholderProps) {
  const { gender, displayBodyModel } = props;

  return (
    <View style={styles.fill} aria-busy>
      <Backdrop displayBodyModel={displayBodyModel} />
      <Figure
        picture={SILHOUETTES[gender]}
        color={displayBodyModel ? SILHOUETTE_COLOR : rivuzeColorsV2.core500}
      />
      <View style={[figureArea, styles.spinnerPlace]}>
        <VbcSpinner />
      </View>
    </View>
  );
});

/** Shows when there is nothing to load, as with a weight that was entered by hand. */
export const VbcSilhouettePlaceholder = ({ gender }: { gender: Gender }): ReactNode => (
  <View style={styles.fill}>
    <Backdrop />
    <Figure picture={SILHOUETTES[gender]} color={rivuzeColorsV2.core000} />
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  ground: { backgroundColor: rivuzeColorsV2.core300 },
  figure: { paddingVertical: rivuzeSpacing.base },
  bubblePlace: { top: '24.5%', alignItems: 'center' },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    // This makes it two fifths of the whole width.
    width: '53.3%',
    aspectRatio: 1.81,
    paddingHorizontal: rivuzeSpacing.small,
    paddingBottom: rivuzeSpacing.base,
  },
  message: {
    ...rivuzeFontsV2.small,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
  spinnerPlace: { top: '35%', alignItems: 'center' },
});
