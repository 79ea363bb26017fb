import { ScrollView, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { PopUp } from '@/attention/PopUp';
import { PopUpButtons } from '@/attention/PopUpButtons';
import { popUpStyles } from '@/attention/popUpStyles';
import TagInfo from '@/common/cards/TagInfo';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { routeToScreenIfLoggedIn } from '@/core/router/routeToScreenIfLoggedIn';
import { useAppDispatch } from '@/core/store/hooks';
import { withLineBreaks } from '@/core/text';
import { translate } from '@/i18n/translate';
import type { AppNewsItem } from './AppNewsItem';
import { AppNewsService } from './AppNewsService';
import { NewsPicture } from './NewsPicture';
import { type NewsProps, useNewsItems } from './useNewsItems';

interface NewsCardProps {
  item: AppNewsItem;
  onConfirm: () => void;
  onDismiss: () => void;
}

const NewsCard = ({ item, onConfirm, onDismiss }: NewsCardProps) => {
  useOnMount(() => {
    Analytics.trackEvent(screens.AppNewsPopUp, item.confirmGoToScene ?? 'basic');
  });
  return (
    <>
      <NewsPicture url={item.imageUrl}>
        {item.tag && <TagInfo text={item.tag} style={styles.tag} textStyle={styles.tagText} />}
        <BodyText style={popUpStyles.title} isHeading>
          {item.title}
        </BodyText>
      </NewsPicture>
      <ScrollView style={popUpStyles.texts} contentContainerStyle={popUpStyles.textsContent} bounces={false}>
        <BodyText style={popUpStyles.text}>{withLineBreaks(item.description)}</BodyText>
        {item.callToAction && <BodyText style={styles.callToAction}>{item.callToAction}</BodyText>}
      </ScrollView>
      <PopUpButtons
        confirm={item.confirmButtonTitle}
        onConfirm={onConfirm}
        dismiss={item.dismissButtonTitle ?? translate('common.ok')}
        onDismiss={onDismiss}
      />
    </>
  );
};

/** Shows app news, each with a button that opens its scene. */
export const NewsModalView = (props: NewsProps) => {
  const dispatch = useAppDispatch();
  const { items, dismiss, close } = useNewsItems('news', props.items);
  useOnMount(() => {
    Analytics.trackScreenView(screens.AppNewsPopUp);
  });

  const openScene = ({ confirmGoToScene, appNewsGroupID }: AppNewsItem) => {
    dispatch(AppNewsService.setPositiveButtonClicked(appNewsGroupID));
    routeToScreenIfLoggedIn({
      // Without a scene, nothing opens.
      scene: confirmGoToScene ?? '',
      props: confirmGoToScene === 'scheduler' ? { openedFromScreen: 'Trevani Popup' } : undefined,
      openMode: 'overShown',
    });
    // The pop-up closes after the scene has opened. Otherwise, the next waiting pop-up would cover the scene.
    close();
  };

  return (
    <PopUp
      items={items}
      nameOf={({ title }) => title}
      onBack={dismiss}
      testID="appNews"
      renderItem={(item) => (
        <NewsCard
          key={item.appNewsGroupID}
          item={item}
          onConfirm={() => openScene(item)}
          onDismiss={() => dismiss(item)}
        />
      )}
    />
  );
};

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: scaleModerate(16),
    left: scaleModerate(16),
    paddingLeft: scaleModerate(12),
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  tagText: { color: appColors.PRIMARY_HALVORN_BLACK },
  callToAction: { ...popUpStyles.text, ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2 },
});
