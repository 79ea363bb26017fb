// Each module has one line of named exports: `export *` would evaluate the whole kit at start.
export { BluetoothScanAnimation } from './animations/BluetoothScanAnimation';
export { LogoAnimation } from './animations/LogoAnimation';
export { TrophyAnimation } from './animations/TrophyAnimation';
export { ButtonPrimary } from './buttons/ButtonPrimary';
export { CheckboxListItem } from './buttons/CheckboxListItem';
export { HalvornButton } from './buttons/HalvornButton';
export { LabelledCheckBox } from './buttons/LabelledCheckBox';
export { LinkButton } from './buttons/LinkButton';
export { OutlineButton } from './buttons/OutlineButton';
export { PickerButtoniOS } from './buttons/PickerButtoniOS';
export { PillButton } from './buttons/PillButton';
export { RadioButton } from './buttons/RadioButton';
export { Touchable } from './buttons/Touchable';
export { ArrowDirection } from './cards/ArrowDirection';
export { Avatar } from './cards/Avatar';
export { cardBorderRadius } from './cards/CardCore';
export { CenterHorizontal } from './cards/CenterHorizontal';
export { CenterView } from './cards/CenterView';
export { HalvornOneCard } from './cards/HalvornOneCard';
export { LoginUserTypeCard } from './cards/LoginUserTypeCard';
export { Tag } from './cards/Tag';
export { TagSuccess } from './cards/TagSuccess';
export { HeaderBrandedView } from './headers/HeaderBrandedView';
export { HeaderView } from './headers/HeaderView';
export {
  emojiAmazing,
  emojiAmazingGrey,
  emojiGood,
  emojiGoodGrey,
  emojiMeh,
  emojiMehGrey,
  emojiSad,
  emojiSadGrey,
} from './images/emojis';
export { Icon, type IconName } from './images/Icon';
export { VerticalLogo } from './images/VerticalLogo';
export { AbsoluteModal } from './layers/AbsoluteModal';
export { FadeHideView } from './layers/FadeHideView';
export { type SheetHandle, SlideUpModal } from './layers/SlideUpModal';
export { SlideUpModalWithHeader } from './layers/SlideUpModalWithHeader';
export { ListItem } from './lists/ListItem';
export { ListItemListView } from './lists/ListItemListView';
export { ListSelectItem } from './lists/ListSelectItem';
export { ListSwitchItem } from './lists/ListSwitchItem';
export { SettingsSwitch } from './lists/SettingsSwitch';
export { Switch } from './lists/Switch';
export { HalvornOnePicker } from './pickers/HalvornOnePicker';
export type { PickerItemData } from './pickers/PickerItemData';
export { ProgressBar } from './tabs/ProgressBar';
export { type TabData, TabSelector } from './tabs/TabSelector';
export { TabViewPager } from './tabs/TabViewPager';
export { HalvornText, type HalvornTextProps } from './text/HalvornText';
export { RunvikText } from './text/RunvikText';
export { TransText } from './text/TransText';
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
} from './theme/pointSizes';
export { scaleByHeight, scaleByWidth, scaleModerate } from './theme/scale';
