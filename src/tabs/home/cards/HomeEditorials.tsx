import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { type Editorial, keyOfEditorials } from '@/training/editorials/Editorial';
import { EditorialCarousel } from '@/training/editorials/EditorialCarousel';
import { EditorialType } from '@/training/editorials/editorialActions';
import {
  PRODUCT_EDITORIALS_LOADING_ID,
  setEditorialSeen,
  TREVANI_EDITORIALS_LOADING_ID,
} from '@/training/editorials/editorials';

/** The two lists of editorials have loading ids of their own, which end with the user's id. */
const selectIsLoading =
  (loadingId: string) =>
  ({ loading, userData }: RootState) =>
    `${loadingId}${userData.userId}` in loading;

/** Returns a function that tells the server, once for each list, that the player has seen it to its end. */
const useReportSeen = (
  type: (typeof EditorialType)[keyof typeof EditorialType],
  editorials: readonly Editorial[],
) => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userData }) => userData.userId);
  const reportedKey = useRef<string | null>(null);
  return async () => {
    const key = keyOfEditorials(editorials);
    if (userId === null || reportedKey.current === key) {
      return;
    }
    reportedKey.current = key;
    const isSaved = await dispatch(setEditorialSeen(userId, type));
    // After a failure, the next swipe to the end reports the list again. Another list may have come meanwhile.
    if (!isSaved && reportedKey.current === key) {
      reportedKey.current = null;
    }
  };
};

export const CoachingMessages = () => {
  const editorials = useAppSelector(({ home }) => home.trevaniEditorials);
  const discountCode = useAppSelector(({ userData }) => userData.runvikDiscountCode);
  const isLoading = useAppSelector(selectIsLoading(TREVANI_EDITORIALS_LOADING_ID));
  return (
    <EditorialCarousel
      editorials={editorials}
      isLoading={isLoading}
      onLastPageSwiped={useReportSeen(EditorialType.coaching, editorials)}
      runvikDiscountCode={discountCode}
      style={styles.carousel}
    />
  );
};

export const ProductNews = () => {
  const editorials = useAppSelector(({ home }) => home.productEditorials);
  const isLoading = useAppSelector(selectIsLoading(PRODUCT_EDITORIALS_LOADING_ID));
  return (
    <EditorialCarousel
      productEditorials
      editorials={editorials}
      isLoading={isLoading}
      onLastPageSwiped={useReportSeen(EditorialType.product, editorials)}
      style={styles.carousel}
    />
  );
};

const styles = StyleSheet.create({ carousel: { marginBottom: scaleModerate(16) } });
