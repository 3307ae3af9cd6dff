import { GenericLandingHub } from './GenericLandingHub';

export default function VBMLandingHubForLabs() {
  return <GenericLandingHub enrollmentOrigin="Lab" />;
}
