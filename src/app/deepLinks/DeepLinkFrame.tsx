import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { scaleModerate } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';

interface DeepLinkFrameProps extends Omit<ComponentProps<typeof ScreenHeader>, 'style'> {
  /** Under which the visit is reported. */
  name: string;
  children?: ReactNode;
}

/** What the screens have in common that only links open. */
export const DeepLinkFrame = ({ name, children, ...header }: DeepLinkFrameProps) => {
  useEffect(() => trackComponentMountEffect(name), [name]);
  return (
    <SafeAreaScreen>
      <ScreenHeader {...header} style={{ marginBottom: scaleModerate(8) }} />
      {children}
    </SafeAreaScreen>
  );
};
