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
  // Its text begins where those around it do.
  link: { alignSelf: 'flex-start', minWidth: 0, marginLeft: -rivuzeSpacing.base },
});
