import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { RECEIVED_SPORTS } from '@/core/reference/positionSlice';
import { SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { SportFilterChoice } from './SportFilterChoice';

test('the sport filter offers only sports that were played, and returns the chosen one when it closes', () => {
  const store = createAppStore();
  const { soccer, rugby, tennis } = SportIds;
  store.dispatch(
    RECEIVED_SPORTS([
      { sportId: soccer, name: 'Soccer' },
      { sportId: rugby, name: 'Rugby' },
      { sportId: tennis, name: 'Tennis' },
    ]),
  );
  const pop = jest.spyOn(router, 'pop').mockReturnValue(true);
  const choose = jest.fn();
  render(
    <Provider store={store}>
      <SportFilterChoice
        currentFilterSport={SportIds.allSports}
        sessionSports={[soccer, tennis]}
        getReturnedSportFilterID={choose}
      />
    </Provider>,
  );
  expect(screen.getAllByRole('radio').map(({ props }) => props.accessibilityLabel)).toEqual([
    'All Sports',
    'Soccer',
    'Tennis',
  ]);
  fireEvent.press(screen.getByRole('radio', { name: 'Tennis' }));
  fireEvent.press(screen.getByText('APPLY FILTER'));
  expect(choose).toHaveBeenCalledWith(tennis);
  expect(pop).toHaveBeenCalledTimes(1);
  pop.mockRestore();
});
