import type { AccessibilityState } from 'react-native';

/** A view as the phone would draw it: a native component, or a piece of text. */
export interface DrawnView {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  /** The framework uses this value to find the receiver of an event. */
  instance: unknown;
  children: readonly DrawnView[];
}

type EventHandler = (instance: unknown, type: string, event: object) => void;
type Done = (...values: number[]) => void;

export const WINDOW = { width: 390, height: 844 };

/** Every view gets this place, because nothing computes a layout. */
const LAYOUT = { x: 0, y: 100, width: WINDOW.width, height: 50 };
export const BOX = [LAYOUT.x, LAYOUT.y, LAYOUT.width, LAYOUT.height] as const;

/** The native component in which the navigators put each scene. */
const SCENE = 'RNSScreen';

const withChildren = (view: DrawnView, children: readonly DrawnView[] = []) => ({ ...view, children });
const withProps = (view: DrawnView, props: object) => ({ ...view, props: { ...view.props, ...props } });

export const textsOf = ({ name, props, children }: DrawnView): string[] =>
  name === 'RCTRawText' ? [String(props.text)] : children.flatMap(textsOf);

const textOf = (view: DrawnView) => textsOf(view).join('');

const isText = ({ name }: DrawnView) => name === 'RCTText' || name === 'Paragraph';

/**
 * Components that may contain a text, input fields among them. A phone does not draw a text in any other component.
 */
const TEXT_HOLDER = /Text|Paragraph/;

const strayTextsIn = ({ name, children }: DrawnView) =>
  TEXT_HOLDER.test(name) ? [] : children.filter((child) => child.name === 'RCTRawText').flatMap(textsOf);

const withDescendants = (view: DrawnView): DrawnView[] => [view, ...view.children.flatMap(withDescendants)];

/** A scene that lies below another one, or in another tab. */
const isCovered = ({ name, props }: DrawnView) =>
  name === SCENE && (props['aria-hidden'] === true || props.activityState === 0);

const isHidden = (view: DrawnView) =>
  isCovered(view) ||
  view.props.accessibilityElementsHidden === true ||
  view.props.importantForAccessibility === 'no-hide-descendants';

const accessibleViews = (view: DrawnView): DrawnView[] =>
  isHidden(view) ? [] : [view, ...view.children.flatMap(accessibleViews)];

const uncovered = (view: DrawnView): DrawnView[] =>
  isCovered(view) ? [] : [view, ...view.children.flatMap(uncovered)];

const nameOf = (view: DrawnView): string =>
  String(view.props.accessibilityLabel ?? view.props.placeholder ?? '') ||
  (isText(view) ? textOf(view) : view.children.map(nameOf).join(' ').trim());

const CONTROLS = ['button', 'link', 'radio', 'checkbox', 'switch', 'tab'];

export const roleOf = ({ props }: DrawnView) => String(props.role ?? props.accessibilityRole);

const isButton = (view: DrawnView) => view.props.accessible === true && CONTROLS.includes(roleOf(view));

const isControl = (view: DrawnView) => isButton(view) || /TextInput|Picker/.test(view.name);

/** Whether a press can change something: not on a control that is disabled or already chosen. */
const canBePressed = (view: DrawnView) => {
  const { disabled, selected, checked } = { ...(view.props.accessibilityState as AccessibilityState) };
  return isButton(view) && !disabled && !selected && !(checked && roleOf(view) === 'radio');
};

/** A name that was written for tests, such as "saveButton". */
const CODE_NAME = /^[a-z]+[A-Z]\w*$/;

const DISTINCTIVE_PROPS = ['text', 'testID', 'accessibilityLabel', 'accessibilityState'];

/** Stands in for the phone's screen: receives what the framework draws, and sends it touches. */
export const createScreen = () => {
  let drawn: readonly DrawnView[] = [];
  let frames = 0;
  let commands = 0;
  let handle: EventHandler = () => {};

  const views = () => drawn.flatMap(withDescendants);
  const send = ({ instance, tag }: DrawnView, type: string, event: object = {}) =>
    handle(instance, type, { target: tag, ...event });

  const laidOut = new Set<number>();
  /** Pagers and lists stay empty until they get an event with their size. */
  const layOut = () => {
    for (const view of views()) {
      if (view.props.onLayout && !laidOut.has(view.tag)) {
        laidOut.add(view.tag);
        setImmediate(() => send(view, 'topLayout', { layout: LAYOUT }));
      }
    }
  };

  /** The interface by which the framework draws. */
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
    measure: (_view: DrawnView, done: Done) => done(0, 0, LAYOUT.width, LAYOUT.height, LAYOUT.x, LAYOUT.y),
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
    /** Controls that have no name for screen readers, or only one that was written for tests. */
    nameless: () =>
      drawn
        .flatMap(accessibleViews)
        .filter((view) => isControl(view) && (nameOf(view) === '' || CODE_NAME.test(nameOf(view))))
        .map(
          ({ name, props }) => `Nameless: ${name} ${props.testID ?? ''} ${props.accessibilityLabel ?? ''}`,
        ),
    /** Texts that a phone would not draw, because they are outside a text element. */
    strayTexts: () =>
      drawn
        .flatMap(uncovered)
        .flatMap(strayTextsIn)
        .map((text) => `Text outside a text element: "${text}"`),
    /** The topmost view with this test id, accessibility label or text. */
    find: (wanted: string) =>
      views()
        .filter(
          (view) =>
            view.props.testID === wanted ||
            view.props.accessibilityLabel === wanted ||
            (isText(view) && textOf(view) === wanted),
        )
        .at(-1),
    /** The controls to press in the shown scene, or in the layer that covers it. */
    pressable: () => {
      const accessible = drawn.flatMap(accessibleViews);
      const scene = accessible.findLast(({ name }) => name === SCENE);
      const ofScene = scene ? accessibleViews(scene).filter(canBePressed) : [];
      return ofScene.length > 0 ? ofScene : accessible.filter(canBePressed);
    },
    /**
     * A text that changes when the screen shows other words or is told to scroll, but not when something merely
     * moves.
     */
    fingerprint: () =>
      JSON.stringify([
        commands,
        drawn
          .flatMap(uncovered)
          .map(({ name, props }) => [name, ...DISTINCTIVE_PROPS.map((prop) => props[prop])]),
      ]),
    send,
  };
};

export type Screen = ReturnType<typeof createScreen>;
