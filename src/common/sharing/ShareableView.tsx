import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { CaptureContext } from 'ui-components/images/captureContext';
import { BrandedPicture } from '@/common/cards/BrandedPicture';
import { logError } from '@/core/log';
import { type CapturableView, captureImage } from '@/platform/files/captureImage';
import { shareRef } from './shareRef';
import { useCaptureWithoutControls } from './useCaptureWithoutControls';

export interface ShareableViewHandle {
  /** Shares a picture of the content. With `isWhole`, the picture includes what is scrolled out of view. */
  shareComponent: (message: string, title: string, isWhole?: boolean, component?: string) => void;
}

interface ShareableViewProps {
  ref?: Ref<ShareableViewHandle>;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  useScrollView?: boolean;
  /** Set this to false while another view handles the drag. */
  scrollEnabled?: boolean;
  /** Adds the logo to the shared picture, in its lower left corner. */
  showBranding?: boolean;
  /** Puts that logo in a band above the picture instead. */
  brandInside?: boolean;
  testID?: string;
}

/** Shares a picture of what is in view, without a message. Analytics report it as `name`. */
export const shareView = (view: ShareableViewHandle | null, name: string, title = '') =>
  view?.shareComponent('', title, false, name);

/** The picture with the logo needs this long to render before it can be captured. */
const RENDERING_MS = 500;

const ShareableView = ({
  ref,
  children,
  style,
  useScrollView = false,
  scrollEnabled,
  showBranding = false,
  brandInside = false,
  testID,
}: ShareableViewProps) => {
  const content = useRef<CapturableView>(null);
  const brandedPicture = useRef<View>(null);
  const [size, setSize] = useState({ width: 1, height: 1 });
  /** A picture of the content. It is drawn together with the logo, and `share` then shares a picture of both. */
  const [branded, setBranded] = useState<{ url: string; share: () => void }>();

  useEffect(() => {
    if (!branded) return;
    const timer = setTimeout(branded.share, RENDERING_MS);
    return () => clearTimeout(timer);
  }, [branded]);

  const { isBeingCaptured, captureWhenReady } = useCaptureWithoutControls();

  const shareComponent = (message: string, title: string, isWhole = false, component = 'Not Set') => {
    const share = (view: CapturableView | null) =>
      shareRef(view, message, title, isWhole, component, captureWhenReady);
    const view = content.current;
    if (!showBranding || !view) {
      share(view);
      return;
    }
    captureWhenReady(() => captureImage(view, isWhole)).then(
      (url) => setBranded({ url, share: () => share(brandedPicture.current) }),
      logError,
    );
  };
  useImperativeHandle(ref, () => ({ shareComponent }));

  const contentProps = {
    ref: (view: CapturableView | null) => {
      content.current = view;
    },
    style,
    testID,
  };

  return (
    <CaptureContext value={isBeingCaptured}>
      {/* Buttons are hidden while the picture is taken. The fixed height keeps the views below from moving. */}
      <View
        style={isBeingCaptured ? { height: size.height } : style}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      >
        {useScrollView ? (
          <ScrollView {...contentProps} scrollEnabled={scrollEnabled}>
            {children}
          </ScrollView>
        ) : (
          // If it were `collapsable`, Android could leave this view out of its tree, and take no picture of it.
          <View collapsable={false} {...contentProps}>
            {children}
          </View>
        )}
      </View>
      {branded && (
        <BrandedPicture ref={brandedPicture} url={branded.url} {...size} isLogoAbove={brandInside} />
      )}
    </CaptureContext>
  );
};

export default ShareableView;
