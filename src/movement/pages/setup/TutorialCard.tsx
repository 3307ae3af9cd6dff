import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeButtonTextTransparent } from '#ui/buttons';
import type { Picture } from '#ui/icons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TutorialButtonPrimary, TutorialButtonSecondary } from '../../parts/pieces';
import { braskLocalization } from '../../strings';
import { SetupScreen } from './SetupScreen';

const { getString } = braskLocalization;

export interface TutorialCardProps {
  title: string;
  subtitle: string;
  image: Picture;
  /** A link, and the title of the sheet that it opens. The children are its content. */
  help?: { linkText: string; title: string };
  children?: ReactNode;

  nextText: string;
  onNext: () => void;
  /** Offers the two ways past the other cards. */
  skippable: boolean;
  onSkip: () => void;
  onSkipInstructionsAndPreviews: () => void;
}

/** One thing to get ready before the assessment. */
export function TutorialCard({
  title,
  subtitle,
  image,
  help,
  children,
  ...steps
}: TutorialCardProps) {
  const [isHelpOpen, setIsHelpOpen] = useState(false);

  return (
    <SetupScreen
      title={title}
      subtitle={subtitle}
      picture={image}
      footer={
        <>
          <TutorialButtonPrimary
            title={steps.nextText}
            hasButtonBelow={steps.skippable}
            onPress={steps.onNext}
          />
          {steps.skippable && (
            <>
              <TutorialButtonSecondary
                title={getString('setup_skip_tutorial')}
                onPress={steps.onSkip}
              />
              <TutorialButtonSecondary
                title={getString('setup_skip_all')}
                onPress={steps.onSkipInstructionsAndPreviews}
              />
            </>
          )}
        </>
      }
    >
      {help && (
        <>
          <RivuzeButtonTextTransparent
            title={help.linkText}
            buttonStyle={styles.link}
            onPress={() => setIsHelpOpen(true)}
          />
          <RivuzeBottomSheet
            visible={isHelpOpen}
            title={help.title}
            onCloseTouch={() => setIsHelpOpen(false)}
            contentContainerStyleOverride={styles.help}
          >
            {children}
          </RivuzeBottomSheet>
        </>
      )}
    </SetupScreen>
  );
}

export const tutorialCardStyles = StyleSheet.create({
  helpSubheader: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
  helpSubtitle: { ...rivuzeFontsV2.base, marginBottom: rivuzeSpacing.base },
});

const styles = StyleSheet.create({
  // Its text begins where those around it do.
  link: { alignSelf: 'flex-start', minWidth: 0, marginLeft: -rivuzeSpacing.base },
  help: { paddingHorizontal: rivuzeSpacing.medium },
});
