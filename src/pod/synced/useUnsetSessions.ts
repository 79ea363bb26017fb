import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getUnsetSessions } from '@/sessions/synced/unsetSessions';

/** The sessions that wait for their details, loaded when the screen opens. */
export const useUnsetSessions = () => {
  const dispatch = useAppDispatch();
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const sessions = useAppSelector(({ syncSessions }) => syncSessions.unsetSessions);
  const [loading, setLoading] = useState<'running' | 'done' | 'failed'>('running');

  const load = async () => {
    setLoading('running');
    const hasCome = playerId !== null && (await dispatch(getUnsetSessions(playerId)));
    setLoading(hasCome ? 'done' : 'failed');
  };
  useEffect(() => {
    load();
  }, []);

  return { sessions, loading, load };
};
