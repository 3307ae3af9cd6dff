import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

export function QuestionText({ text }: { text: string }) {
  return (
    <RivuzeText
      role="heading"
      aria-level={2}
      style={[rivuzeFontsV2.h4, { color: rivuzeColorsV2.brandText, textAlign: 'center' }]}
    >
      {text}
    </RivuzeText>
  );
}
