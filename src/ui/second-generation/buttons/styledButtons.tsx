import { RivuzeDefaultButton, type RivuzeDefaultButtonProps } from './RivuzeDefaultButton';

type StyledButtonProps = Omit<RivuzeDefaultButtonProps, 'style'>;

export function RivuzePrimaryButton(props: StyledButtonProps) {
  return <RivuzeDefaultButton {...props} style="primary" />;
}

export function RivuzeSecondaryButton(props: StyledButtonProps) {
  return <RivuzeDefaultButton {...props} style="secondary" />;
}

export function RivuzePrimaryRoundedButton(props: Omit<StyledButtonProps, 'roundedBorders'>) {
  return <RivuzeDefaultButton {...props} style="primary" roundedBorders />;
}
