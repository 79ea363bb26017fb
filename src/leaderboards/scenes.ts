import type { SceneLoader } from '@/core/router/SceneLoader';
import { BenchmarkDetailsScreen } from '@/leaderboards/screens/BenchmarkDetailsScreen';
import { BenchmarkListScreen } from '@/leaderboards/screens/BenchmarkListScreen';
import { LeaderboardFilterScreen } from '@/leaderboards/screens/LeaderboardFilterScreen';
import { LeaderboardScreen } from '@/leaderboards/screens/LeaderboardScreen';

export const leaderboardsScenes = {
  leaderboardsScreen: () => LeaderboardScreen,
  leaderboardsFilterScreen: () => LeaderboardFilterScreen,
  benchmarkListScreen: () => BenchmarkListScreen,
  benchmarkDetailsScreen: () => BenchmarkDetailsScreen,
} satisfies Record<string, SceneLoader>;
