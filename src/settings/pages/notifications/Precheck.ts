/** Whether a change may happen now. If not, `switchOn` is called once the phone permits it. */
export type Precheck = (isOn: boolean, switchOn?: () => void) => Promise<boolean>;
