/** The label of the button that marks the first screen: on a new phone, the launch page. */
export const FIRST_SCREEN_BUTTON = 'Sign in';
