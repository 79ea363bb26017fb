import { shallowEqual } from 'react-redux';
import { useAppSelector } from '@/core/store/hooks';
import { WelcomeCarousel } from './WelcomeCarousel';
import { welcomeCardData } from './welcomeCardData';

/** The welcome that fits the account, if there is one. */
export const UserWelcome = ({ isNew = false }: { isNew?: boolean }) => {
  const user = useAppSelector(
    ({ userData: { userType, teamInfo } }) => ({ userType, teamInfo }),
    shallowEqual,
  );
  const sportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const cardData = welcomeCardData(isNew, user, sportId);
  return cardData && <WelcomeCarousel cardData={cardData} />;
};
