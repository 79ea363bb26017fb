import type { ComponentType } from 'react';
import { LandingLogo } from '@/app/landing/LandingLogo';
import { LandingScreen } from '@/app/landing/LandingScreen';
import { useRestOfApp } from '@/app/landing/loadRestOfApp';
import type { SceneKey } from '@/app/sceneTree';
import { ErrorBoundary } from '@/common/loading/ErrorBoundary';
import type { SceneLoader } from '@/core/router/SceneLoader';
import { useAppSelector } from '@/core/store/hooks';
import { SceneErrorView } from './SceneErrorView';

interface SceneFrameProps {
  scene: SceneKey;
  /** The properties that the scene was opened with. */
  params: object | undefined;
}

/** Draws the scene's screen, whose code is evaluated when the scene first opens. */
const SceneScreen = ({ scene, params }: SceneFrameProps) => {
  const rest = useRestOfApp();
  if (scene === 'landingScreen') {
    return <LandingScreen />;
  }
  // A link may open another scene before that scene's code has loaded.
  if (!rest) {
    return <LandingLogo />;
  }
  // Only containers have no screen, and containers are not drawn here.
  const screens: Partial<Record<SceneKey, SceneLoader>> = rest.sceneScreens;
  const Screen = screens[scene]?.() as ComponentType<object> | undefined;
  return Screen && <Screen {...params} />;
};

/** The properties that identify what a scene shows, such as a session or a squad. */
const SUBJECT_PROPS = [
  'id',
  'encodedUrlId',
  'inviteToken',
  'sessionId',
  'player',
  'playerId',
  'squadId',
  'dayStartTimestamp',
  'coachSessionFilterId',
  'vendorTrainingPlanId',
];

/**
 * Draws one scene. The scene starts again when it is opened for another item or the language changes, so that no
 * old data or texts stay.
 */
export const SceneFrame = (props: SceneFrameProps) => {
  const language = useAppSelector(({ userData }) => userData.forceRenderLang);
  return (
    <ErrorBoundary
      key={`${language} ${JSON.stringify(props.params ?? {}, SUBJECT_PROPS)}`}
      resetKey={props.params}
      renderFallback={(retry) => <SceneErrorView scene={props.scene} onRetry={retry} />}
    >
      <SceneScreen {...props} />
    </ErrorBoundary>
  );
};
