import { useState } from 'react';

/** Keeps the ids of the players whom the user has selected in a list. */
export const usePlayerSelection = () => {
  const [selected, setSelected] = useState<readonly number[]>([]);
  const toggle = (playerId: number) =>
    setSelected((ids) => (ids.includes(playerId) ? ids.filter((id) => id !== playerId) : [...ids, playerId]));
  return { selected, toggle };
};
