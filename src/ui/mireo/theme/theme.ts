import { mireoButtonTheme, mireoSelectableButtonTheme } from './buttonThemes';
import { mireoIconTheme, mireoTextTheme } from './inkThemes';

export const theme = {
  components: {
    MireoText: mireoTextTheme,
    MireoButton: mireoButtonTheme,
    MireoSelectableButton: mireoSelectableButtonTheme,
    MireoIcon: mireoIconTheme,
  },
};
