import { Component, type ComponentType, type ReactNode } from 'react';
import { LandingLogo } from '@/app/landing/LandingLogo';
import { LandingScreen } from '@/app/landing/LandingScreen';
import { useRestOfApp } from '@/app/landing/loadRestOfApp';
import type { SceneKey } from '@/app/sceneTree';
import { useAppSelector } from '@/core/store/hooks';
import { PlainScreen } from './PlainScreen';
import { SceneFault } from './SceneFault';

/** Keeps a fault in one scene from taking the others along. */
class SceneGuard extends Component<{ scene: SceneKey; children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    return this.state.hasFailed ? (
      <SceneFault scene={this.props.scene} onRetry={() => this.setState({ hasFailed: false })} />
    ) : (
      this.props.children
    );
  }
}

interface SceneProps {
  scene: SceneKey;
  /** What the scene was opened with. */
  params: object | undefined;
}

/** The screen's code is evaluated here, when the scene first opens. */
const SceneScreen = ({ scene, params }: SceneProps) => {
  const rest = useRestOfApp();
  if (scene === 'landingScreen') {
    return <LandingScreen />;
  }
  // A link may open another scene before its code is there.
  if (!rest) {
    return <LandingLogo />;
  }
  const Screen = rest.sceneScreens[scene]?.() as ComponentType<object> | undefined;
  return Screen ? <Screen {...params} /> : <PlainScreen scene={scene} />;
};

/** Draws one scene, and draws it anew in another language: what it has said before would stay otherwise. */
export const SceneFrame = (props: SceneProps) => {
  const language = useAppSelector(({ userData }) => userData.forceRenderLang);
  return (
    <SceneGuard key={language} scene={props.scene}>
      <SceneScreen {...props} />
    </SceneGuard>
  );
};
