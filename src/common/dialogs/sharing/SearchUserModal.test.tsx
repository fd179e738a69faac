/*
 * Plays a refused search through the real store and modal: a 403 has to show a way to retry
 * instead of the words for an empty result, and the retry has to bring the person found.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { of, throwError } from 'rxjs';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { SearchUserModal } from './SearchUserModal';

// The fake clock must be in place before the modal is drawn, since the search waits on a timer.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('says that a search was refused, and asks again when somebody wants it', async () => {
  // The first call fails and each later one succeeds, so the name can only appear after a second
  // request.
  const search = jest
    .fn()
    .mockReturnValueOnce(throwError(() => ({ status: 403 })))
    .mockReturnValue(of({ status: 200, body: { results: [{ _id: 'nora', alias: 'Nora' }] } }));
  render(
    <Provider store={configureStore()(buildReducers())}>
      <DesignSystemProvider>
        <SearchUserModal fetchUserFunction={search} onUserChoosed={() => {}} onClose={() => {}} />
      </DesignSystemProvider>
    </Provider>,
  );
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'no' } });
  // 500 ms outlasts the typing pause of 300 ms.
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(screen.queryByText(/noResultTitle/)).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: /retry/ }));
  // A retry goes through the same pause again.
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(screen.getByText('Nora')).toBeTruthy();
});
