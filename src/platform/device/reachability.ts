import NetInfo from '@react-native-community/netinfo';

// By default the library keeps calling an external server on iPhones, and reports a change if it does not answer.
NetInfo.configure({ reachabilityShouldRun: () => false });

export type ReachabilityListener = (isConnected: boolean) => void;

/** Reports when the phone gains or loses its network. Returns a function that stops listening. */
export const listenToReachability = (listener: ReachabilityListener): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    // Null means that the phone does not know yet.
    if (isConnected !== null) {
      listener(isConnected);
    }
  });
