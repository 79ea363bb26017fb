import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { type Editorial, keyOfEditorials } from '@/training/editorials/Editorial';
import { EditorialCarousel } from '@/training/editorials/EditorialCarousel';
import { EditorialType } from '@/training/editorials/editorialActions';
import {
  PRODUCT_EDITORIALS_LOADING_ID,
  setEditorialSeen,
  TREVANI_EDITORIALS_LOADING_ID,
} from '@/training/editorials/editorials';

/** Tells the server once that the player has seen a list to its end. */
const useMarkSeen = (
  type: (typeof EditorialType)[keyof typeof EditorialType],
  editorials: readonly Editorial[],
) => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userData }) => userData.userId);
  const seen = useRef('');
  return async () => {
    const key = keyOfEditorials(editorials);
    if (userId !== null && seen.current !== key) {
      seen.current = key;
      const isSaved = await dispatch(setEditorialSeen(userId, type));
      if (!isSaved && seen.current === key) {
        seen.current = '';
      }
    }
  };
};

export const CoachingMessages = () => {
  const editorials = useAppSelector(({ home }) => home.trevaniEditorials);
  const discountCode = useAppSelector(({ userData }) => userData.runvikDiscountCode);
  const isLoading = useAppSelector(
    ({ loading, userData }) => `${TREVANI_EDITORIALS_LOADING_ID}${userData.userId}` in loading,
  );
  return (
    <EditorialCarousel
      editorials={editorials}
      isLoading={isLoading}
      onLastPageSwiped={useMarkSeen(EditorialType.coaching, editorials)}
      runvikDiscountCode={discountCode}
      style={styles.carousel}
    />
  );
};

export const ProductNews = () => {
  const editorials = useAppSelector(({ home }) => home.productEditorials);
  const isLoading = useAppSelector(
    ({ loading, userData }) => `${PRODUCT_EDITORIALS_LOADING_ID}${userData.userId}` in loading,
  );
  return (
    <EditorialCarousel
      productEditorials
      editorials={editorials}
      isLoading={isLoading}
      onLastPageSwiped={useMarkSeen(EditorialType.product, editorials)}
      style={styles.carousel}
    />
  );
};

const styles = StyleSheet.create({ carousel: { marginBottom: scaleModerate(16) } });
