import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { NoPodPairedView } from './NoPodPairedView';

interface PodTypeChooserViewProps {
  primaryCTAOnPress: () => void;
  hideLearnMore: boolean;
}

/** Offers players without a pod to pair one, or to learn more about the pods. */
export const PodTypeChooserView = ({ primaryCTAOnPress, hideLearnMore }: PodTypeChooserViewProps) => (
  <NoPodPairedView
    headerTitle="Halvorn One Pods"
    deviceTitle={`${translate('noPodPairedView.Connect to')} Pod`}
    learnMoreCTAText={hideLearnMore ? undefined : translate('common.Learn more about the Pods')}
    learnMoreCTAOnPress={() => router.open('kinetagKinetagOptionScreen')}
    primaryCTAText={translate('trackerScreen.Pair device')}
    primaryCTAIcon="icon24PxPair"
    primaryCTAOnPress={primaryCTAOnPress}
  />
);
