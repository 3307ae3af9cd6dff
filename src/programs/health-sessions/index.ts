export {
  CreateHealthSessionRequest,
  HealthSessionClient,
  setHealthSessionClient,
} from './HealthSessionClient';
