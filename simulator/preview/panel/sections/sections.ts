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

/**
 * The panel's two columns. A section reads the simulator as it draws, and needs no hook. One that isn't
 * always there stands below those that are, so that none of them moves.
 */
export const columns = [
  {
    ApplicationSection,
    DeviceSection,
    KitSection,
    AccountSection,
    NetworkSection,
    ScreenSection,
    CameraSection,
    BluetoothSection,
    BandSections,
    BedsideSetUpSection,
    FeedSection,
    ActivitySection,
    LiveWorkoutSection,
    // This section only shows while somebody is signed in.
    PersonsSection,
    SleepSection,
    ScanServicesSection,
    MovementServicesSection,
    WorkoutServicesSection,
  },
  {
    ClockSection,
    LinksSection,
    NotificationsSection,
    InboxSection,
    ServicesSection,
    UpdateSection,
    FeedbackSection,
    DataDeliverySection,
    GatesSection,
    RemoteDocumentsSection,
    StorageSection,
    StepsSection,
    RecordsSection,
    InsightsSection,
    VoiceSection,
    // This section only shows while somebody is signed in.
    ProgramsSection,
    FitnessPlanSection,
    MealPlanSection,
    ShoppingListSection,
  },
];
