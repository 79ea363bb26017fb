import type { IconName } from 'ui-components';

interface CardButton {
  text: string;
  onPress: () => void;
}

interface CardHeading {
  text: string;
  showBusyIndicator?: boolean;
  showTick?: boolean;
  showProgress?: boolean;
}

interface MainButton extends CardButton {
  icon?: IconName;
  isOutlineButton?: boolean;
  /** Stays enabled while the pod is busy. */
  overrideDisabled?: boolean;
}

/** What the tracker says of the pod, and what the user can do about it. */
export interface PodCardContent {
  heading: CardHeading;
  instruction?: string;
  mainButton?: MainButton;
  secondaryButton?: CardButton;
}
