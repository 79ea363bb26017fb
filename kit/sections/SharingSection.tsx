import { useRef } from 'react';
import { HalvornButton, HalvornOneCard, HalvornText } from 'ui-components';
import { SnapCarousel } from 'ui-components/carousel/SnapCarousel';
import ShareableView, { type ShareableViewHandle } from '@/common/sharing/ShareableView';
import { Example } from '../Example';

type SharedCardProps = { name: string; showBranding?: boolean; brandInside?: boolean };

const SharedCard = ({ name, ...branding }: SharedCardProps) => {
  const view = useRef<ShareableViewHandle>(null);
  return (
    <>
      <ShareableView ref={view} {...branding}>
        <HalvornOneCard title="Top speed">
          <HalvornText>29.4 km/h</HalvornText>
        </HalvornOneCard>
      </ShareableView>
      <HalvornButton secondary noFlex onPress={() => view.current?.shareComponent('', 'Top speed')}>
        {name}
      </HalvornButton>
    </>
  );
};

/** The shared picture must show the page that the user sees, not the first page. */
const SharedPages = () => {
  const view = useRef<ShareableViewHandle>(null);
  return (
    <>
      <ShareableView ref={view}>
        <SnapCarousel
          data={['FIRST HALF', 'SECOND HALF']}
          itemWidth={280}
          firstItem={1}
          renderItem={({ item }) => <HalvornOneCard title={item} />}
        />
      </ShareableView>
      <HalvornButton secondary noFlex onPress={() => view.current?.shareComponent('', 'Halves')}>
        SHARE THE PAGE
      </HalvornButton>
    </>
  );
};

export const SharingSection = () => (
  <Example name="ShareableView">
    <SharedCard name="SHARE" />
    <SharedPages />
    <SharedCard name="WITH THE LOGO IN ITS CORNER" showBranding />
    <SharedCard name="WITH THE LOGO ABOVE IT" showBranding brandInside />
  </Example>
);
