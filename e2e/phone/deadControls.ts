import { sceneTree } from '@/app/sceneTree';
import type { SceneNode } from '@/core/router/SceneNode';
import { routerOf } from './insideApp';
import { type DrawnView, roleOf, textsOf } from './screen';
import type { Phone } from './startPhone';

/** Controls that rightly do nothing in this test, as "stack/scene: name", with the reason. */
const EXPECTED_DEAD: Record<string, string> = {
  'auth/registrationCheckEmailScreen: OPEN MAIL APP': 'This phone has none.',
  'auth/registrationInitialScreen: CONTINUE WITH FACEBOOK': 'The other service has asked for a name already.',
  'auth/changeEmailConfirmation: CONTINUE': 'Only the settings lead there.',
  'sessionSetup/sessionSetupPitchPositioner: RESET POSITION': 'Nobody has moved the pitch.',
};

/**
 * The home screen and the calendar behind it continue to load on their own. Without this pause, their loading would
 * look like the effect of a press.
 */
const HOME_SETTLE_MS = 1000;

/** An app that shows the first scene of its part of the tree. */
export interface OpenApp {
  phone: Phone;
  /** The props with which scenes are opened, by scene. */
  props: Record<string, unknown>;
}

/** A scene with its stack, and the containers around that stack, the innermost first. */
export interface Place {
  scene: SceneNode;
  stack: SceneNode;
  around: readonly SceneNode[];
}

type OpenScene = (key: string, props: unknown) => void;

const placesIn = (node: SceneNode, around: readonly SceneNode[] = []): Place[] =>
  (node.children ?? []).flatMap((child) =>
    child.children ? placesIn(child, [node, ...around]) : [{ scene: child, stack: node, around }],
  );

const isFirst = ({ scene, stack }: Place) => stack.children?.[0] === scene;

/** Whether a scene is in the same part of the tree: before the sign-in, after it, or after a live coach's. */
const isInPart = ({ stack, around }: Place, key: string | undefined) =>
  placesIn([stack, ...around].at(-2) ?? stack).some(({ scene }) => scene.key === key);

export const isWithin = ({ stack, around }: Place, container: string) =>
  [stack, ...around].some(({ key }) => key === container);

const isInTab = ({ around }: Place) => around[0]?.kind === 'tabs';

/** Whether the scene may be open without the first one of its stack, as after a push that leads into this stack. */
const canOpenAlone = (place: Place) =>
  !isFirst(place) && !isInTab(place) && place.stack.children?.some(({ isOpenToOutside }) => isOpenToOutside);

const shapeOf = ({ name, children }: DrawnView): string => `${name}(${children.map(shapeOf)})`;

const nameOf = (control: DrawnView) =>
  String(control.props.accessibilityLabel ?? (textsOf(control).join(' ') || control.props.testID));

/** The same text for all rows of a list and for all days, because pressing one of them is enough. */
const kindOf = (control: DrawnView) => {
  const isRow = ['radio', 'checkbox'].includes(roleOf(control)) || textsOf(control).length > 1;
  return isRow ? roleOf(control) + shapeOf(control) : nameOf(control).replace(/\d+/g, '');
};

/**
 * Presses one control of each kind in every scene for which `isIncluded` is true. Returns those that did nothing or
 * caused an error.
 */
export const findDeadControls = async (
  startApp: () => Promise<OpenApp>,
  isIncluded: (place: Place) => boolean,
) => {
  const found: string[] = [];
  let { phone, props } = await startApp();
  let router = routerOf(phone);

  const goBack = () => {
    while (router.pop());
  };

  const open = async (place: Place, isAlone: boolean) => {
    const { scene, stack } = place;
    const show = (key: string) => (router.open as OpenScene)(key, props[key]);
    goBack();
    if (!isAlone) show(stack.key);
    if (isInTab(place)) goBack();
    if (isAlone || !isFirst(place)) show(scene.key);
    await phone.settle();
    if (scene.key === 'homeScreen') await phone.settle(HOME_SETTLE_MS);
  };

  /** Closes what lies over the scene, and opens the scene anew, so that it forgets what was chosen. */
  const reopen = async (place: Place, isAlone: boolean) => {
    phone.pressBackButton();
    const closing = phone.pressable().find((control) => nameOf(control) === 'Dismiss');
    if (closing) await phone.press(closing);
    await open(place, isAlone);
    const { key } = isFirst(place) ? place.stack : place.scene;
    (router.replace as OpenScene)(place.scene.key, props[key]);
    await phone.settle();
  };

  const press = async (control: DrawnView, { scene, stack }: Place) => {
    const name = `${stack.key}/${scene.key}: ${nameOf(control)}`;
    if (name in EXPECTED_DEAD) return;
    const hasEffect = await phone.press(control);
    const faults = [...phone.takeFaults(), ...phone.strayTexts()];
    if (!hasEffect || faults.length > 0) found.push([name, ...faults].join('\n'));
  };

  const pressAll = async (place: Place, isAlone: boolean) => {
    const pressed = new Set<string>();
    const next = () => phone.pressable().findLast((control) => !pressed.has(kindOf(control)));
    await open(place, isAlone);
    const shown = router.currentScene();
    // A press may hide other controls. All were pressed once a freshly opened scene shows no new ones.
    let isTouched = false;
    while (next() || isTouched) {
      const control = next();
      if (control) {
        pressed.add(kindOf(control));
        await press(control, place);
        isTouched = true;
      } else {
        await reopen(place, isAlone);
        isTouched = false;
      }
      if (!isInPart(place, router.currentScene())) {
        ({ phone, props } = await startApp());
        router = routerOf(phone);
      }
      if (router.currentScene() !== shown) {
        await open(place, isAlone);
        // A tab keeps its scene, on which earlier presses may still show.
        isTouched = isInTab(place);
      }
    }
  };

  for (const place of placesIn(sceneTree).filter(isIncluded)) {
    await pressAll(place, false);
    if (canOpenAlone(place)) await pressAll(place, true);
  }
  return found;
};
