import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import { MainButton } from '@/common/buttons/MainButton';
import { Loaded } from '@/common/loading/Loaded';
import { failIfMissing, useLoad } from '@/common/loading/useLoad';
import CarouselPager from '@/common/paging/CarouselPager';
import { PageScroll } from '@/common/screens/PageScroll';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { loadDeviceOptionData } from '@/core/appSettings/loadAppSettings';
import { StoreUrl } from '@/core/config/AppConfig';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { useScreenSize } from '@/platform/screen/screenSize';
import { PodFeatureCard } from '@/settings/podOptions/PodFeatureCard';

interface PodOptionsSceneProps {
  /** Called by the back arrow, which otherwise leads to the previous scene. */
  onBack?: () => void;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    kinetagOptionScreen: PodOptionsSceneProps | undefined;
    kinetagKinetagOptionScreen: PodOptionsSceneProps | undefined;
  }
}

/** Presents the pods' features, with a link to the shop. */
export const PodOptionsScreen = ({ onBack }: PodOptionsSceneProps) => {
  const load = useLoad(loadDeviceOptionData);
  const features = useAppSelector(({ util }) => util.runvikDeviceOptions.podCarouselData);
  const storeLink = useAppSelector(({ util }) => util.storeLink) || StoreUrl;
  // Players of managed teams get their pods from the team.
  const showsStore = useAppSelector(({ userData }) => !isStrvSubAccount(userData.userType));
  const { width } = useScreenSize();
  return (
    <TitledScreen scene="kinetagOptionScreen" title={translate('common.Halvorn One Pod')} onBack={onBack}>
      <PageScroll bounces={false} contentContainerStyle={styles.content}>
        <Loaded load={failIfMissing(load, features.length > 0)} hasContent={features.length > 0}>
          {() => (
            <>
              {showsStore && (
                <View style={styles.store}>
                  <MainButton primary onPress={() => openExternalUrl(storeLink)}>
                    {translate('common.Visit Store')}
                  </MainButton>
                </View>
              )}
              <CarouselPager
                data={features}
                pagerItemWidth={width}
                pagerViewWidth={width}
                pagerViewHeight={CARD_HEIGHT}
                renderItem={({ item }) => (
                  <View style={[styles.page, { width }]}>
                    <PodFeatureCard {...item} />
                  </View>
                )}
              />
            </>
          )}
        </Loaded>
      </PageScroll>
    </TitledScreen>
  );
};

const CARD_HEIGHT = scaleModerate(410);

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: scaleModerate(24) },
  page: { height: CARD_HEIGHT, paddingHorizontal: scaleModerate(16) },
  store: { paddingVertical: scaleModerate(24), paddingHorizontal: scaleModerate(16) },
});
