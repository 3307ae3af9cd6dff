import { GenericLandingHub } from './GenericLandingHub';

export default function VBMLandingHubForInsights() {
  return <GenericLandingHub enrollmentOrigin="Insights" />;
}
