import { PageMessage } from '#ui/first-view';
import type { Picture } from '#ui/icons';
import { commonStrings } from '#ui/strings';

interface ErrorMessageProps {
  picture?: Picture;
  title: string;
  message: string;
  onTryAgain?: () => void;
  testID?: string;
}

/** @deprecated Take `PageMessage`, or `RivuzeFullPageErrorMessage` with a title and a text. */
export const ErrorMessage = ({ message, onTryAgain, ...props }: ErrorMessageProps) => (
  <PageMessage
    {...props}
    role="alert"
    text={message}
    action={onTryAgain && { title: commonStrings.getString('try_again'), onPress: onTryAgain }}
  />
);
