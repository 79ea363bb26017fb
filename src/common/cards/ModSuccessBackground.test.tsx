import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { renderModImage, soccerPictures } from '@/common/styles/halvornOne/sportVisuals';
import { SportIds } from '@/core/reference/sports';
import { ModSuccessBackground } from './ModSuccessBackground';

const ANIMATION_MS = 1800;

const show = (backdrop: React.ReactElement, ownSportId?: number) => {
  const profile = { profileData: { sportID: ownSportId } };
  render(<Provider store={configureStore({ reducer: { profile: () => profile } })}>{backdrop}</Provider>);
};
const shownPicture = () => screen.UNSAFE_getByType(Image).props.source;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('onAnimEnd is called once, after the animation and the delay', () => {
  const onAnimEnd = jest.fn();
  show(<ModSuccessBackground onAnimEnd={onAnimEnd} onAnimEndDelay={2000} />);
  wait(ANIMATION_MS + 1990);
  expect(onAnimEnd).not.toHaveBeenCalled();
  wait(20);
  wait(10_000);
  expect(onAnimEnd).toHaveBeenCalledTimes(1);
});

test('onAnimEnd is not called once the screen has closed', () => {
  const onAnimEnd = jest.fn();
  show(<ModSuccessBackground onAnimEnd={onAnimEnd} onAnimEndDelay={2000} />);
  wait(ANIMATION_MS + 1000);
  screen.unmount();
  wait(10_000);
  expect(onAnimEnd).not.toHaveBeenCalled();
});

test("shows the given sport or else the user's own, and a different soccer picture each time", () => {
  show(<ModSuccessBackground modSportId={SportIds.rugby} />, SportIds.tennis);
  expect(shownPicture()).toBe(renderModImage(SportIds.rugby));
  show(<ModSuccessBackground modSportId={0} />, SportIds.tennis);
  expect(shownPicture()).toBe(renderModImage(SportIds.tennis));

  const shown = soccerPictures.map(() => {
    show(<ModSuccessBackground modSportId={SportIds.soccer} />);
    return shownPicture();
  });
  expect(new Set(shown)).toEqual(new Set(soccerPictures));
});
