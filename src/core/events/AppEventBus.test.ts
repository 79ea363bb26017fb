import { AppEventBus } from './AppEventBus';

it('calls the newest listener first, but none that is added during the call', () => {
  const calls: string[] = [];
  AppEventBus.listen('order', () => {
    calls.push('A');
    AppEventBus.listen('order', () => calls.push('late'));
  });
  const second = AppEventBus.listen('order', () => calls.push('B'));
  AppEventBus.emit('order');
  expect(calls).toEqual(['B', 'A']);
  AppEventBus.removeListener('order', second);
  AppEventBus.emit('order');
  expect(calls).toEqual(['B', 'A', 'late', 'A']);
});

it('replays the last parameters to a listener that asks for them, or an empty record if there were none', () => {
  const received: unknown[] = [];
  AppEventBus.listen('replay', (value) => received.push(value), true);
  AppEventBus.emit('replay', false);
  AppEventBus.listen('replay', (value) => received.push(value), true);
  expect(received).toEqual([false, {}]);
  AppEventBus.resetEventTriggeredFlag('replay');
  AppEventBus.listen('replay', (value) => received.push(value), true);
  expect(received).toHaveLength(2);
});
