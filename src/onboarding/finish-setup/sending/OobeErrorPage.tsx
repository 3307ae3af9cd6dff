/*
 * Lays out a page for an error, with an optional picture and a single footer button whose effect
 * the caller decides.
 */
import { OobeIllustration, OOBEPageContainer } from '#onboarding/frame';
import type { Picture } from '#ui/icons';
import { RivuzePrimaryButton } from '#ui/second-generation';

interface OobeErrorPageProps {
  title: string;
  description: string;
  background?: Picture;
  footerButtonTitle: string;
  onPressFooterButton: () => void;
}

/**
 * `texts` holds the title and the description, and any prop added later would reach the container
 * too.
 */
export function OobeErrorPage({
  background,
  footerButtonTitle,
  onPressFooterButton,
  ...texts
}: OobeErrorPageProps) {
  return (
    <OOBEPageContainer
      {...texts}
      renderFooter={() => (
        <RivuzePrimaryButton title={footerButtonTitle} onPress={onPressFooterButton} />
      )}
    >
      {background && <OobeIllustration picture={background} />}
    </OOBEPageContainer>
  );
}
