// The face: what other rooms use of this domain, and never a screen.
export { setUlvetExampleAttributeA, setUlvetExampleAttributeB } from './actions';
