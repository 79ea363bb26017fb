import type { RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { RadioButton, type SheetHandle, SlideUpModalWithHeader, scaleModerate } from 'ui-components';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { SORT_ORDER_CHANGED, type SortOrder } from './k5LiveSlice';
import { selectSortOrder } from './liveSessionSelectors';

const ORDERS: readonly (readonly [SortOrder, string])[] = [
  ['value', 'Sort by Value'],
  ['alphabetical', 'Sort by Name'],
  ['lastSeen', 'Sort by Last Seen'],
];

export const SortOrderSheet = ({ modalRef }: { modalRef: RefObject<SheetHandle | null> }) => {
  const dispatch = useAppDispatch();
  const sortOrder = useAppSelector(selectSortOrder);
  const choose = (order: SortOrder) => {
    dispatch(SORT_ORDER_CHANGED(order));
    modalRef.current?.close();
  };
  return (
    <SlideUpModalWithHeader
      modalRef={modalRef}
      adjustToContentHeight
      header="Select Sort Order"
      icon="icon24PxCross"
    >
      {ORDERS.map(([order, text]) => (
        <RadioButton
          key={order}
          displayText={text}
          isSelected={order === sortOrder}
          onPress={() => choose(order)}
          containerStyle={styles.order}
        />
      ))}
    </SlideUpModalWithHeader>
  );
};

const styles = StyleSheet.create({
  order: { marginTop: scaleModerate(20) },
});
