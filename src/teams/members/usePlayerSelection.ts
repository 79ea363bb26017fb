import { useState } from 'react';

/** The players who are marked in a list, by their ids. */
export const usePlayerSelection = () => {
  const [selected, setSelected] = useState<readonly number[]>([]);
  const toggle = (playerId: number) =>
    setSelected((ids) => (ids.includes(playerId) ? ids.filter((id) => id !== playerId) : [...ids, playerId]));
  return { selected, toggle };
};
