import { useState } from 'react';
import { type ColorValue, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Icon, scaleByHeight, scaleModerate, Touchable } from 'ui-components';
import { Avatar } from 'ui-components/cards/Avatar';
import { isPicture, RoundImage } from 'ui-components/cards/RoundImage';
import BodyText from '@/common/components/BodyText';
import imgProfileBadge from '@/common/img/imgProfileBadge.png';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { useAppEvent } from '@/core/events/useAppEvent';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { photoMenuTitle } from './photoMenu';
import { useProfileImageMenu } from './useProfileImageMenu';

interface ProfileImageProps {
  image?: ImageSourcePropType | null;
  /** True for a team's or squad's badge, false for a player's picture. */
  isSquadBadge?: boolean;
  allowEdit?: boolean;
  /** With `allowEdit`: shows a plus on the picture. The parent component then saves the new picture itself. */
  showPlus?: boolean;
  /** With `allowEdit`: shows the word "Add" under the picture. */
  showAddText?: boolean;
  /** Without `allowEdit`: marks the player as a coach. */
  isCoach?: boolean;
  imageSize?: number;
  backgroundColor?: ColorValue;
  /** The new picture's file, or null when the picture was removed. */
  onImageChanged?: (path: string | null) => void;
}

const DEFAULT_SIZE = 56;

const frameStyle = (size: number, backgroundColor: ColorValue) => ({
  width: scaleByHeight(size),
  height: scaleByHeight(size),
  borderRadius: scaleByHeight(size / 2),
  backgroundColor,
});

/** Places the badge at the lower right of the picture. */
const badgeTop = (size: number) => ({ marginTop: scaleByHeight(Math.trunc(size * 0.67)) });

type PictureProps = Required<Pick<ProfileImageProps, 'image' | 'backgroundColor'>> & {
  size: number;
  onError: () => void;
};

type EditablePictureProps = PictureProps &
  Required<Pick<ProfileImageProps, 'isSquadBadge'>> &
  Pick<ProfileImageProps, 'showPlus' | 'showAddText' | 'onImageChanged'>;

const EditablePicture = ({
  image,
  isSquadBadge,
  size,
  backgroundColor,
  onError,
  showPlus = false,
  showAddText = false,
  onImageChanged,
}: EditablePictureProps) => {
  const openMenu = useProfileImageMenu({ isSquadBadge, isSavedByParent: showPlus, onImageChanged });
  return (
    <Touchable style={styles.column} onPress={openMenu} accessibilityLabel={photoMenuTitle(isSquadBadge)}>
      <View style={[styles.frame, frameStyle(size, backgroundColor)]}>
        <Avatar profileImage={image} onError={onError} />
        {showPlus && (
          <View style={[styles.badge, badgeTop(size)]}>
            <Icon name="icon24PxCross" size={scaleByHeight(10)} style={styles.plus} />
          </View>
        )}
      </View>
      {showAddText && <BodyText style={styles.add}>{translate('profileImage.Add').toUpperCase()}</BodyText>}
    </Touchable>
  );
};

const ReadOnlyPicture = ({
  image,
  size,
  backgroundColor,
  onError,
  isCoach,
}: PictureProps & { isCoach: boolean }) => (
  <View style={[styles.frame, frameStyle(size, backgroundColor)]}>
    <RoundImage source={image} size={scaleByHeight(size)} onError={onError} />
    {isCoach && (
      <View style={[styles.badge, badgeTop(size)]}>
        <BodyText style={styles.coach} accessibilityLabel={translate('common.coach')}>
          {translate('profileImage.C')}
        </BodyText>
      </View>
    )}
  </View>
);

/** Returns null as the picture after it failed to load. It is loaded again once the network is back. */
const useImageWithRetry = (image: PictureProps['image']) => {
  const uri = image && typeof image === 'object' && 'uri' in image ? image.uri : undefined;
  const [failedUri, setFailedUri] = useState<string>();
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, () => setFailedUri(undefined));
  return { image: uri && uri === failedUri ? null : image, onError: () => setFailedUri(uri) };
};

/** A player's picture or a team's badge; where it may be edited, a tap lets the user change it. */
const ProfileImage = ({
  image = null,
  isSquadBadge = false,
  allowEdit = false,
  isCoach = false,
  imageSize,
  backgroundColor = appColors.transparent,
  ...editing
}: ProfileImageProps) => {
  const { image: loadableImage, onError } = useImageWithRetry(image);
  const picture = {
    image: isSquadBadge && !isPicture(loadableImage) ? imgProfileBadge : loadableImage,
    onError,
    size: imageSize || DEFAULT_SIZE,
    backgroundColor,
  };
  return allowEdit ? (
    <EditablePicture {...picture} {...editing} isSquadBadge={isSquadBadge} />
  ) : (
    <ReadOnlyPicture {...picture} isCoach={isCoach} />
  );
};

export default ProfileImage;

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  frame: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: scaleByHeight(16),
    height: scaleByHeight(16),
    borderRadius: scaleByHeight(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  plus: { transform: [{ rotate: '-45deg' }] },
  coach: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    textAlign: 'center',
    marginTop: scaleByHeight(isIOS() ? 1 : 2),
    marginLeft: scaleByHeight(isIOS() ? 0 : 1),
  },
  add: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    marginTop: scaleModerate(10),
  },
});
