import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

/** Holds the place of a page that nobody has built yet. Nothing offers it to a person. */
export function NotBuiltYet() {
  return (
    <RivuzeDeveloperPage title="Camera workouts">
      <RivuzeText>Not built yet</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
