import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeHelpLink } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';
import { TutorialButtonPrimary, TutorialButtonSecondary } from '../../views/controls';
import { SetupScreen } from './SetupScreen';

const { getString } = braskLocalization;

export interface TutorialCardProps {
  title: string;
  subtitle: string;
  image: Picture;
  /**
   * The text of a link, and the title of the sheet that it opens. The children are the sheet's
   * content.
   */
  help?: { linkText: string; title: string };
  children?: ReactNode;

  nextText: string;
  onNext: () => void;
  /** Whether the card has buttons to skip the others. */
  skippable: boolean;
  onSkip: () => void;
  onSkipInstructionsAndPreviews: () => void;
}

/** Shows one thing to get ready before the assessment. */
export function TutorialCard({
  title,
  subtitle,
  image,
  help,
  children,
  ...steps
}: TutorialCardProps) {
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
        <RivuzeHelpLink text={help.linkText} title={help.title} buttonStyle={styles.link}>
          {children}
        </RivuzeHelpLink>
      )}
    </SetupScreen>
  );
}

const styles = StyleSheet.create({
  // Aligns the link's text with the texts around it.
  link: { alignSelf: 'flex-start', minWidth: 0, marginLeft: -rivuzeSpacing.base },
});
