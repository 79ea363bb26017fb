import { useState } from 'react';
import { ATTENTION_ANSWERED, type AttentionKind } from '@/attention/attentionSlice';
import { useAppDispatch } from '@/core/store/hooks';
import type { AppNewsItem } from './AppNewsItem';
import { AppNewsService } from './AppNewsService';

export interface NewsProps {
  items: readonly AppNewsItem[];
}

/** Keeps the items that are not answered yet. The pop-up closes when the user has dismissed the last one. */
export const useNewsItems = (kind: AttentionKind, initialItems: readonly AppNewsItem[]) => {
  const dispatch = useAppDispatch();
  const [items, setItems] = useState(initialItems);

  const close = () => dispatch(ATTENTION_ANSWERED(kind));
  const dismiss = (item: AppNewsItem) => {
    dispatch(AppNewsService.setDismissedClicked(item.appNewsGroupID));
    const others = items.filter((other) => other !== item);
    setItems(others);
    if (others.length === 0) {
      close();
    }
  };
  return { items, dismiss, close };
};
