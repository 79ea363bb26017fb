import type { ComponentType } from 'react';
import { AnimationSection } from './sections/AnimationSection';
import { ButtonSection } from './sections/ButtonSection';
import { CalendarSection } from './sections/CalendarSection';
import { CardSection } from './sections/CardSection';
import { CarouselSection } from './sections/CarouselSection';
import { ChartSection } from './sections/ChartSection';
import { CheckSection } from './sections/CheckSection';
import { DialogSection } from './sections/DialogSection';
import { FieldSection } from './sections/FieldSection';
import { HeaderSection } from './sections/HeaderSection';
import { LayerSection } from './sections/LayerSection';
import { ListSection } from './sections/ListSection';
import { LiveSection } from './sections/LiveSection';
import { PickerSection } from './sections/PickerSection';
import { PictureSection } from './sections/PictureSection';
import { ProfileImageSection } from './sections/ProfileImageSection';
import { SharingSection } from './sections/SharingSection';
import { TabSection } from './sections/TabSection';
import { TextSection } from './sections/TextSection';
import { TrainingPlanSection } from './sections/TrainingPlanSection';

/** One section for each family of controls. The keys are the names in the page's address. */
export const sections: Readonly<Record<string, ComponentType | undefined>> = {
  Texts: TextSection,
  Pictures: PictureSection,
  Buttons: ButtonSection,
  Checks: CheckSection,
  Headers: HeaderSection,
  Cards: CardSection,
  Charts: ChartSection,
  Lists: ListSection,
  Pickers: PickerSection,
  Fields: FieldSection,
  Tabs: TabSection,
  Carousels: CarouselSection,
  Calendar: CalendarSection,
  Layers: LayerSection,
  Dialogs: DialogSection,
  Animations: AnimationSection,
  Live: LiveSection,
  Sharing: SharingSection,
  Profile: ProfileImageSection,
  Plans: TrainingPlanSection,
};
