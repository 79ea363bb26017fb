import { useRef } from 'react';
import { Image, type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { IconButton } from 'ui-components/buttons/IconButton';
import { useHeaderTop } from 'ui-components/headers/useHeaderTop';
import BodyText from '@/common/components/BodyText';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appTypography from '@/common/styles/appTypography';
import sharedStyles, { cardBorderRadius } from '@/common/styles/sharedStyles';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { InfoSection } from '@/settings/userHelp/InfoSection';
import type { InfoModalRequest } from './InfoModalView';

interface InfoModalSectionProps extends InfoSection {
  onLayout: (event: LayoutChangeEvent) => void;
}

const InfoModalSection = ({
  orderIndex,
  heading,
  body,
  headerImage,
  footerImage,
  onLayout,
}: InfoModalSectionProps) => (
  <View style={styles.section} onLayout={onLayout}>
    {headerImage && (
      <Image
        source={{ uri: headerImage }}
        style={orderIndex === 0 ? styles.introduction : styles.picture}
        resizeMode={orderIndex === 0 ? 'cover' : 'contain'}
      />
    )}
    {heading && (
      <BodyText style={styles.heading} isHeading>
        {heading}
      </BodyText>
    )}
    <BodyText style={styles.body}>{body}</BodyText>
    {footerImage && <Image source={{ uri: footerImage }} style={styles.footer} resizeMode="contain" />}
  </View>
);

interface InfoSectionsProps {
  request: InfoModalRequest;
  onClose: () => void;
}

/** All sections of a group, starting with the requested one. */
export const InfoSections = ({ request, onClose }: InfoSectionsProps) => {
  const { heading, key: group, sectionIndex } = request;
  const sections = useAppSelector(({ userHelp }) => userHelp.infoSections[group]);
  const list = useRef<ScrollView>(null);
  const paddingTop = useHeaderTop(scaleModerate(14), scaleModerate(33));

  const scrollToRequested =
    (orderIndex: number) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      if (orderIndex === sectionIndex) {
        list.current?.scrollTo({ y: nativeEvent.layout.y, animated: false });
      }
    };

  return (
    <SafeAreaScreen style={sharedStyles.darkGrayBackgroundScreenStyle}>
      <View style={[styles.close, { paddingTop }]}>
        <IconButton
          name="icon24PxCross"
          onPress={onClose}
          accessibilityLabel={translate('teamInvitationResponseScreen.Dismiss')}
        />
      </View>
      <BodyText style={styles.title} isHeading>
        {heading.toUpperCase()}
      </BodyText>
      <PageScroll ref={list} showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {sections?.map((section) => (
          <InfoModalSection
            key={section.orderIndex}
            {...section}
            onLayout={scrollToRequested(section.orderIndex)}
          />
        ))}
      </PageScroll>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  close: { alignItems: 'flex-end', paddingHorizontal: scaleModerate(20) },
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    marginTop: scaleModerate(8),
    marginBottom: scaleModerate(24),
    textAlign: 'center',
  },
  list: { paddingHorizontal: scaleModerate(20), paddingBottom: 50 },
  section: { paddingBottom: 30 },
  introduction: { height: 160, marginBottom: 15, borderRadius: cardBorderRadius },
  picture: { height: 90, marginTop: 42, marginBottom: 15 },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD,
    marginTop: 15,
    marginBottom: 25,
    textAlign: 'center',
  },
  body: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
  footer: { height: 90, marginVertical: 15, marginHorizontal: 10 },
});
