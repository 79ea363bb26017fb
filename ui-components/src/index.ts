// Each module has one line of named exports, because `export *` would evaluate the whole kit at the app's start.
export { BluetoothScanAnimation } from 'ui-components/animations/BluetoothScanAnimation';
export { LogoAnimation } from 'ui-components/animations/LogoAnimation';
export { TrophyAnimation } from 'ui-components/animations/TrophyAnimation';
export { ButtonPrimary } from 'ui-components/buttons/ButtonPrimary';
export { HalvornButton } from 'ui-components/buttons/HalvornButton';
export { LinkButton } from 'ui-components/buttons/LinkButton';
export { OutlineButton } from 'ui-components/buttons/OutlineButton';
export { PickerButtoniOS } from 'ui-components/buttons/PickerButtoniOS';
export { Touchable } from 'ui-components/buttons/Touchable';
export { ArrowDirection } from 'ui-components/cards/ArrowDirection';
export { Avatar } from 'ui-components/cards/Avatar';
export { cardBorderRadius } from 'ui-components/cards/CardCore';
export { CenterHorizontal } from 'ui-components/cards/CenterHorizontal';
export { CenterView } from 'ui-components/cards/CenterView';
export { HalvornOneCard } from 'ui-components/cards/HalvornOneCard';
export { LoginUserTypeCard } from 'ui-components/cards/LoginUserTypeCard';
export { Tag } from 'ui-components/cards/Tag';
export { TagSuccess } from 'ui-components/cards/TagSuccess';
export { CheckboxListItem } from 'ui-components/checks/CheckboxListItem';
export { LabelledCheckBox } from 'ui-components/checks/LabelledCheckBox';
export { PillButton } from 'ui-components/checks/PillButton';
export { RadioButton } from 'ui-components/checks/RadioButton';
export { HeaderBrandedView } from 'ui-components/headers/HeaderBrandedView';
export { HeaderView } from 'ui-components/headers/HeaderView';
export {
  emojiAmazing,
  emojiAmazingGrey,
  emojiGood,
  emojiGoodGrey,
  emojiMeh,
  emojiMehGrey,
  emojiSad,
  emojiSadGrey,
} from 'ui-components/images/emojis';
export { Icon, type IconName } from 'ui-components/images/Icon';
export { VerticalLogo } from 'ui-components/images/VerticalLogo';
export { AbsoluteModal } from 'ui-components/layers/AbsoluteModal';
export { FadeHideView } from 'ui-components/layers/FadeHideView';
export { type SheetHandle, SlideUpModal } from 'ui-components/layers/SlideUpModal';
export { SlideUpModalWithHeader } from 'ui-components/layers/SlideUpModalWithHeader';
export { ListItem } from 'ui-components/lists/ListItem';
export { ListItemListView } from 'ui-components/lists/ListItemListView';
export { ListSelectItem } from 'ui-components/lists/ListSelectItem';
export { ListSwitchItem } from 'ui-components/lists/ListSwitchItem';
export { SettingsSwitch } from 'ui-components/lists/SettingsSwitch';
export { Switch } from 'ui-components/lists/Switch';
export { BatteryIndicator } from 'ui-components/live/BatteryIndicator';
export { CircleStatusIndicator, IndicatorStatus } from 'ui-components/live/CircleStatusIndicator';
export { DeviceControlBar } from 'ui-components/live/DeviceControlBar';
export { DeviceInfoModal } from 'ui-components/live/DeviceInfoModal';
export { DeviceManagementCard } from 'ui-components/live/DeviceManagementCard';
export { LiveDataRow } from 'ui-components/live/LiveDataRow';
export { PodSeenIndicator } from 'ui-components/live/PodSeenIndicator';
export { SignalIndicator } from 'ui-components/live/SignalIndicator';
export { HalvornOnePicker } from 'ui-components/pickers/HalvornOnePicker';
export type { PickerItemData } from 'ui-components/pickers/PickerItemData';
export { ProgressBar } from 'ui-components/tabs/ProgressBar';
export { type TabData, TabSelector } from 'ui-components/tabs/TabSelector';
export { TabViewPager } from 'ui-components/tabs/TabViewPager';
export { HalvornText, type HalvornTextProps } from 'ui-components/text/HalvornText';
export { RunvikText } from 'ui-components/text/RunvikText';
export { TransText } from 'ui-components/text/TransText';
export {
  pt6,
  pt7,
  pt10,
  pt11,
  pt12,
  pt14,
  pt16,
  pt18,
  pt20,
  pt24,
  pt28,
  pt32,
  pt36,
  pt44,
  pt48,
  pt72,
  ptPoint5,
  ptPoint9,
  responsivePixelSize,
} from 'ui-components/theme/pointSizes';
export { scaleByHeight, scaleByWidth, scaleModerate } from 'ui-components/theme/scale';
export { Stepper } from 'ui-components/trainingPlans/Stepper';
export { TrainingPlanActiveCard } from 'ui-components/trainingPlans/TrainingPlanActiveCard';
export { TrainingPlanCompleteCard } from 'ui-components/trainingPlans/TrainingPlanCompleteCard';
export { TrainingPlanCompleteView } from 'ui-components/trainingPlans/TrainingPlanCompleteView';
export {
  TrainingPlanExerciseRow,
  type TrainingPlanExerciseRowProps,
} from 'ui-components/trainingPlans/TrainingPlanExerciseRow';
export { TrainingPlanHomeCard } from 'ui-components/trainingPlans/TrainingPlanHomeCard';
export { TrainingPlanOptionCard } from 'ui-components/trainingPlans/TrainingPlanOptionCard';
export { TrainingPlanOverviewCard } from 'ui-components/trainingPlans/TrainingPlanOverviewCard';
export { TrainingPlanVideoCard } from 'ui-components/trainingPlans/TrainingPlanVideoCard';
export { TrainingPlanWorkoutCard } from 'ui-components/trainingPlans/TrainingPlanWorkoutCard';
export { TrainingPlanWorkoutDetail } from 'ui-components/trainingPlans/TrainingPlanWorkoutDetail';
export type { Caption } from 'ui-components/trainingPlans/VideoPlayer';
