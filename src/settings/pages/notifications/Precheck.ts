/**
 * Checks whether a change is allowed now. If not, `switchOn` is called when the phone permits it.
 */
export type Precheck = (isOn: boolean, switchOn?: () => void) => Promise<boolean>;
