import NetInfo from '@react-native-community/netinfo';

// Otherwise the library keeps calling an outside server on iPhones, and reports a change when that does not answer.
NetInfo.configure({ reachabilityShouldRun: () => false });

export type ReachabilityListener = (isConnected: boolean) => void;

/** Reports when the phone gains or loses its network. Returns how to stop listening. */
export const listenToReachability = (listener: ReachabilityListener): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    // Null means that the phone does not know yet.
    if (isConnected !== null) {
      listener(isConnected);
    }
  });
