import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { CoveredView } from 'ui-components/layers/CoveredView';
import { LayerContext, useOpenLayers } from 'ui-components/layers/useOpenLayers';
import type { SceneKey } from '@/app/sceneTree';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { BusyLayer } from './BusyLayer';

interface SignInPageProps {
  /** The scene under which the visit is reported to analytics. */
  scene: SceneKey;
  title: string;
  backLabel?: string;
  onBack?: () => void;
  /** Shown at the bottom of the screen, or below the content if that is longer than the screen. */
  footer?: ReactNode;
  /** A modal that covers the whole page. */
  modal?: ReactNode;
  isBusy?: boolean;
  children: ReactNode;
}

/** The layout of all sign-in screens. */
export const SignInPage = ({
  scene,
  title,
  backLabel,
  onBack,
  footer,
  modal,
  isBusy = false,
  children,
}: SignInPageProps) => {
  const { isCovered, registerLayer } = useOpenLayers();
  return (
    <>
      <CoveredView isCovered={isCovered}>
        <TitledScreen scene={scene} title={title} backLabel={backLabel} onBack={onBack}>
          <KeyboardAwareContainer
            scrollEnabled
            bounces={false}
            extraScrollHeight={50}
            isAtBottom
            contentContainerStyle={styles.content}
          >
            {children}
            {footer && <View style={styles.footer}>{footer}</View>}
          </KeyboardAwareContainer>
        </TitledScreen>
      </CoveredView>
      {/* Screen readers skip a modal's siblings. This view keeps the busy layer from being one. */}
      {modal && (
        <View style={StyleSheet.absoluteFill}>
          <LayerContext value={registerLayer}>{modal}</LayerContext>
        </View>
      )}
      {isBusy && <BusyLayer />}
    </>
  );
};

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingHorizontal: scaleModerate(24),
    paddingTop: scaleModerate(12),
    paddingBottom: scaleModerate(24),
  },
  footer: { marginTop: 'auto', paddingTop: scaleModerate(24) },
});
