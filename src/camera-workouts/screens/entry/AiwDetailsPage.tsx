import { SampleWorkoutsPage } from './details/SampleWorkoutsPage';

export default () => <SampleWorkoutsPage first="interactive" />;
