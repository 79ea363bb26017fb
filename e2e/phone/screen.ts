import type { AccessibilityState } from 'react-native';

/** What the phone would draw: one view of its own kind, or a piece of text. */
export interface DrawnView {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  /** By this the framework knows whom an event is for. */
  instance: unknown;
  children: readonly DrawnView[];
}

type EventHandler = (instance: unknown, type: string, event: object) => void;
type Done = (...values: number[]) => void;

export const WINDOW = { width: 390, height: 844 };
const BOX = [0, 100, WINDOW.width, 50] as const;
const LAYOUT = { x: 0, y: 100, width: WINDOW.width, height: 50 };

/** What the navigators lay each scene into. */
const SCENE = 'RNSScreen';

const withChildren = (view: DrawnView, children: readonly DrawnView[] = []) => ({ ...view, children });
const withProps = (view: DrawnView, props: object) => ({ ...view, props: { ...view.props, ...props } });

export const textsOf = ({ name, props, children }: DrawnView): string[] =>
  name === 'RCTRawText' ? [String(props.text)] : children.flatMap(textsOf);

const textOf = (view: DrawnView) => textsOf(view).join('');

const isText = ({ name }: DrawnView) => name === 'RCTText' || name === 'Paragraph';

/** What may hold a text, an input field too. A phone leaves out a text that lies in anything else. */
const TEXT_HOLDER = /Text|Paragraph/;

const strayTextsIn = ({ name, children }: DrawnView) =>
  TEXT_HOLDER.test(name) ? [] : children.filter((child) => child.name === 'RCTRawText').flatMap(textsOf);

const withAllBelow = (view: DrawnView): DrawnView[] => [view, ...view.children.flatMap(withAllBelow)];

/** A scene that lies below another one, or in another tab. */
const isCovered = ({ name, props }: DrawnView) =>
  name === SCENE && (props['aria-hidden'] === true || props.activityState === 0);

const isHidden = (view: DrawnView) =>
  isCovered(view) ||
  view.props.accessibilityElementsHidden === true ||
  view.props.importantForAccessibility === 'no-hide-descendants';

const audible = (view: DrawnView): DrawnView[] =>
  isHidden(view) ? [] : [view, ...view.children.flatMap(audible)];

const uncovered = (view: DrawnView): DrawnView[] =>
  isCovered(view) ? [] : [view, ...view.children.flatMap(uncovered)];

const nameOf = (view: DrawnView): string =>
  String(view.props.accessibilityLabel ?? view.props.placeholder ?? '') ||
  (isText(view) ? textOf(view) : view.children.map(nameOf).join(' ').trim());

const CONTROLS = ['button', 'link', 'radio', 'checkbox', 'switch', 'tab'];

export const roleOf = ({ props }: DrawnView) => String(props.role ?? props.accessibilityRole);

const isButton = (view: DrawnView) => view.props.accessible === true && CONTROLS.includes(roleOf(view));

const isControl = (view: DrawnView) => isButton(view) || /TextInput|Picker/.test(view.name);

/** What is chosen already stays as it is. */
const canBePressed = (view: DrawnView) => {
  const { disabled, selected, checked } = { ...(view.props.accessibilityState as AccessibilityState) };
  return isButton(view) && !disabled && !selected && !(checked && roleOf(view) === 'radio');
};

/** Such as "saveButton": written for tests. */
const CODE_NAME = /^[a-z]+[A-Z]\w*$/;

const TELLING = ['text', 'testID', 'accessibilityLabel', 'accessibilityState'];

/** Takes what the framework draws, and hands it the touches. */
export const createScreen = () => {
  let drawn: readonly DrawnView[] = [];
  let frames = 0;
  let commands = 0;
  let handle: EventHandler = () => {};

  const views = () => drawn.flatMap(withAllBelow);
  const send = ({ instance, tag }: DrawnView, type: string, event: object = {}) =>
    handle(instance, type, { target: tag, ...event });

  const laidOut = new Set<number>();
  /** Pagers and lists stay empty until they hear how large they are. */
  const layOut = () => {
    for (const view of views()) {
      if (view.props.onLayout && !laidOut.has(view.tag)) {
        laidOut.add(view.tag);
        setImmediate(() => send(view, 'topLayout', { layout: LAYOUT }));
      }
    }
  };

  /** The interface by which the framework draws. Every view has the same place: nobody computes a layout. */
  const drawing = {
    createNode: (tag: number, name: string, _root: number, props: object, instance: unknown): DrawnView => ({
      tag,
      name,
      props: { ...props },
      instance,
      children: [],
    }),
    cloneNode: (view: DrawnView) => ({ ...view }),
    cloneNodeWithNewChildren: withChildren,
    cloneNodeWithNewProps: withProps,
    cloneNodeWithNewChildrenAndProps: (view: DrawnView, props: object) =>
      withChildren(withProps(view, props)),
    createChildSet: () => [],
    appendChild: (parent: DrawnView & { children: DrawnView[] }, child: DrawnView) => {
      parent.children = [...parent.children, child];
      return parent;
    },
    appendChildToSet: (set: DrawnView[], child: DrawnView) => set.push(child),
    completeRoot: (_root: number, set: readonly DrawnView[]) => {
      drawn = set;
      frames += 1;
      layOut();
    },
    registerEventHandler: (handler: EventHandler) => {
      handle = handler;
    },
    measure: (_view: DrawnView, done: Done) => done(0, 0, WINDOW.width, 50, 0, 100),
    measureInWindow: (_view: DrawnView, done: Done) => done(...BOX),
    measureLayout: (_view: DrawnView, _relative: DrawnView, _fail: Done, done: Done) => done(...BOX),
    getBoundingClientRect: () => BOX,
    dispatchCommand: () => {
      commands += 1;
    },
    setNativeProps: () => {},
    setIsJSResponder: () => {},
    sendAccessibilityEvent: () => {},
    configureNextLayoutAnimation: () => {},
    findShadowNodeByTag_DEPRECATED: () => null,
    findNodeAtPoint: () => {},
    compareDocumentPosition: () => 0,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 536870912,
    unstable_getCurrentEventPriority: () => 32,
  };

  return {
    drawing,
    frames: () => frames,
    texts: () => views().filter(isText).map(textOf).filter(Boolean),
    /** Controls of which a screen reader says nothing, or nothing that its user understands. */
    nameless: () =>
      drawn
        .flatMap(audible)
        .filter((view) => isControl(view) && (nameOf(view) === '' || CODE_NAME.test(nameOf(view))))
        .map(
          ({ name, props }) => `Nameless: ${name} ${props.testID ?? ''} ${props.accessibilityLabel ?? ''}`,
        ),
    /** What the phone does not draw, since it lies in no text. */
    strayTexts: () =>
      drawn
        .flatMap(uncovered)
        .flatMap(strayTextsIn)
        .map((text) => `Text outside a text element: "${text}"`),
    /** The last drawn view, thus the topmost one, with this name for tests or for ears, or these words. */
    find: (wanted: string) =>
      views()
        .filter(
          (view) =>
            view.props.testID === wanted ||
            view.props.accessibilityLabel === wanted ||
            (isText(view) && textOf(view) === wanted),
        )
        .at(-1),
    /** Those of the shown scene, or of the layer that covers it. */
    pressable: () => {
      const heard = drawn.flatMap(audible);
      const scene = heard.findLast(({ name }) => name === SCENE);
      const ofScene = scene ? audible(scene).filter(canBePressed) : [];
      return ofScene.length > 0 ? ofScene : heard.filter(canBePressed);
    },
    /** Changes with all that says something, and with each order to scroll; not with what merely moves. */
    picture: () =>
      JSON.stringify([
        commands,
        drawn.flatMap(uncovered).map(({ name, props }) => [name, ...TELLING.map((prop) => props[prop])]),
      ]),
    send,
  };
};

export type Screen = ReturnType<typeof createScreen>;
