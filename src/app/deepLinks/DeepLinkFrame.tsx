import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { scaleModerate } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';

interface DeepLinkFrameProps extends Omit<ComponentProps<typeof ScreenHeader>, 'style'> {
  /** The screen's name in analytics. */
  name: string;
  children?: ReactNode;
}

/** The frame of screens that can only be opened by a link. */
export const DeepLinkFrame = ({ name, children, ...header }: DeepLinkFrameProps) => {
  useEffect(() => trackComponentMountEffect(name), [name]);
  return (
    <SafeAreaScreen>
      <ScreenHeader {...header} style={{ marginBottom: scaleModerate(8) }} />
      {children}
    </SafeAreaScreen>
  );
};
