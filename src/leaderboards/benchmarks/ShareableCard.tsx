import { type ReactNode, useRef } from 'react';
import { ShareButton } from 'ui-components/buttons/ShareButton';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';

interface ShareableCardProps {
  /** The card's name in analytics, reported when the user shares it. */
  name: string;
  /** The card's title. */
  title?: string;
  onShare?: () => void;
  testID?: string;
  /** Draws the card with the button that shares its picture. */
  children: (shareButton: ReactNode) => ReactNode;
}

export const ShareableCard = ({ name, title, onShare, testID, children }: ShareableCardProps) => {
  const card = useRef<ShareableViewHandle>(null);
  const share = () => {
    onShare?.();
    shareView(card.current, name, 'Benchmark');
  };
  return (
    <ShareableView ref={card} testID={testID}>
      {children(<ShareButton onSharePress={share} what={title} />)}
    </ShareableView>
  );
};
