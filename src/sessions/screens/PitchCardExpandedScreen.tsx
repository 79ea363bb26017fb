import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import CarouselPager from '@/common/paging/CarouselPager';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate, translateUnit } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { useScreenSize } from '@/platform/screen/screenSize';
import { expandedPitchSize } from '@/sessions/details/pitch/expandedPitchSize';
import { PitchMap } from '@/sessions/details/pitch/PitchMap';
import { PitchMapTypes } from '@/sessions/details/pitch/PitchMapTypes';
import type { ExpandedPitchItem, PitchCardExpandedProps } from '@/sessions/details/sessionDetailsScene';

const trackSwipe = () => Analytics.trackEvent(screens.PitchCardExpandedScreen, events.expandedPitchSwiped);

/** Shows one map of a session as large as the screen allows, or the maps of both halves side by side. */
export const PitchCardExpandedScreen = ({
  heading,
  items,
  isSecond,
  isShareable,
}: PitchCardExpandedProps) => {
  const wholeScreen = useRef<ShareableViewHandle>(null);
  const sportId = useAppSelector(({ sessionDetails }) => sessionDetails.sessionMetaDetails?.sportID);
  const [firstItem] = items;
  const type = firstItem?.content.type ?? PitchMapTypes.heatmap;
  const screen = useScreenSize();
  const { width } = screen;
  const { pageHeight, margin, mapWidth } = expandedPitchSize(screen, isIOS());

  useOnMount(() => {
    Analytics.trackScreenView(`PitchExpandedScreen${type}`);
  });

  const share = () => {
    const panel = translate('pitchCardExpandedScreen.Expanded Heatmap Panel');
    shareView(wholeScreen.current, `${panel} (${type})`);
  };

  const page = ({ title, content, value, unit }: ExpandedPitchItem) => (
    <View style={[styles.page, { width }]}>
      <View style={{ marginBottom: margin }}>
        <PitchMap content={content} width={mapWidth} sportId={sportId} isExpanded />
      </View>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{title}</BodyText>
      <AnimatedNumber value={value} style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3} />
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
        {value !== undefined && translateUnit(unit)}
      </BodyText>
    </View>
  );

  return (
    <ShareableView ref={wholeScreen} style={sharedStyles.flex1}>
      <SafeAreaScreen style={sharedStyles.darkGrayBackgroundScreenStyle} testID="pitchCardExpanded">
        <ScreenHeader
          headerText={heading}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={router.pop}
          rightIcon="icon24PxShare"
          rightIconFunc={share}
          isRightHidden={!isShareable}
        />
        <View style={styles.pages}>
          {items.length > 1 ? (
            <CarouselPager
              data={items}
              renderItem={({ item }) => page(item)}
              firstItem={isSecond ? 1 : 0}
              pagerItemWidth={width}
              pagerViewWidth={width}
              pagerViewHeight={pageHeight}
              pageSwiped={trackSwipe}
            />
          ) : (
            firstItem && page(firstItem)
          )}
        </View>
      </SafeAreaScreen>
    </ShareableView>
  );
};

const styles = StyleSheet.create({
  pages: { flex: 1, justifyContent: 'center' },
  page: { alignItems: 'center' },
});
