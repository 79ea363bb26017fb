import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { ShareButton } from 'ui-components/buttons/ShareButton';
import { CardCore, type CardProps, shownTitle } from 'ui-components/cards/CardCore';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';

type CardContainerProps = CardProps & {
  /** Adds a button that shares a picture of the card. */
  shareable?: boolean;
};

const CardContainer = ({ shareable, ...card }: CardContainerProps) => {
  const wholeCard = useRef<ShareableViewHandle>(null);

  const share = () => {
    const title = shownTitle(card.title);
    shareView(wholeCard.current, title, title);
  };

  const look = {
    boxStyle: [sharedStyles.defaultCardStyle, styles.box],
    headerTop: scaleModerate(24),
    titleStyle: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    titleTestIdSuffix: 'Title',
  };

  return shareable ? (
    <ShareableView ref={wholeCard}>
      <CardCore {...card} {...look} shareButton={<ShareButton onSharePress={share} what={card.title} />} />
    </ShareableView>
  ) : (
    <CardCore {...card} {...look} />
  );
};

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: '90%',
    marginTop: 1,
    marginBottom: scaleModerate(16),
    marginHorizontal: scaleModerate(16),
  },
});

export default CardContainer;
