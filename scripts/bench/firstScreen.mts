/** The label of the button that marks the application's first screen. */
export const FIRST_SCREEN_BUTTON = 'Sign in';
