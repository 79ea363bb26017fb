import NetInfo from '@react-native-community/netinfo';

export type ReachabilityListener = (isConnected: boolean) => void;

/** Tells when the phone gains or loses its network. Answers what ends the telling. */
export const listenToReachability = (listener: ReachabilityListener): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    // Null means that the phone does not know yet.
    if (isConnected !== null) {
      listener(isConnected);
    }
  });
