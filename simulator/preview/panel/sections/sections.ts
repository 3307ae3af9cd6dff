import { AccountSection } from './AccountSection';
import { ActivitySection } from './ActivitySection';
import { ApplicationSection } from './ApplicationSection';
import { BandSections } from './band/BandSections';
import { BedsideSetUpSection } from './BedsideSetUpSection';
import { BluetoothSection } from './BluetoothSection';
import { CameraSection } from './CameraSection';
import { ClockSection } from './ClockSection';
import { DataDeliverySection } from './DataDeliverySection';
import { DeviceSection } from './DeviceSection';
import { FeedbackSection } from './FeedbackSection';
import { FeedSection } from './FeedSection';
import { FitnessPlanSection } from './FitnessPlanSection';
import { GatesSection } from './GatesSection';
import { InboxSection } from './InboxSection';
import { InsightsSection } from './InsightsSection';
import { KitSection } from './KitSection';
import { LinksSection } from './LinksSection';
import { LiveWorkoutSection } from './live-workout/LiveWorkoutSection';
import { MealPlanSection } from './MealPlanSection';
import { MovementServicesSection } from './MovementServicesSection';
import { NetworkSection } from './NetworkSection';
import { NotificationsSection } from './NotificationsSection';
import { PersonsSection } from './PersonsSection';
import { ProgramsSection } from './ProgramsSection';
import { RecordsSection } from './RecordsSection';
import { RemoteDocumentsSection } from './RemoteDocumentsSection';
import { ScanServicesSection } from './ScanServicesSection';
import { ScreenSection } from './ScreenSection';
import { ServicesSection } from './ServicesSection';
import { ShoppingListSection } from './ShoppingListSection';
import { SleepSection } from './SleepSection';
import { StepsSection } from './StepsSection';
import { StorageSection } from './StorageSection';
import { UpdateSection } from './UpdateSection';
import { VoiceSection } from './VoiceSection';
import { WorkoutServicesSection } from './WorkoutServicesSection';

/** The panel, in its order. A section reads the simulator as it draws, and needs no hook. */
export const sections = {
  ApplicationSection,
  DeviceSection,
  KitSection,
  AccountSection,
  InboxSection,
  PersonsSection,
  NetworkSection,
  ScreenSection,
  CameraSection,
  BluetoothSection,
  BandSections,
  BedsideSetUpSection,
  FeedSection,
  ActivitySection,
  LiveWorkoutSection,
  SleepSection,
  ScanServicesSection,
  MovementServicesSection,
  WorkoutServicesSection,
  ProgramsSection,
  FitnessPlanSection,
  MealPlanSection,
  ShoppingListSection,
  VoiceSection,
  InsightsSection,
  ClockSection,
  LinksSection,
  NotificationsSection,
  ServicesSection,
  UpdateSection,
  FeedbackSection,
  DataDeliverySection,
  GatesSection,
  RemoteDocumentsSection,
  StorageSection,
  StepsSection,
  RecordsSection,
};
