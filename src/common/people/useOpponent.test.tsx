/*
 * Checks how the hook joins a battle's opponent with their profile, and when it asks for that
 * profile. The request is mocked, so none leaves the test.
 */
import { renderHook } from '@testing-library/react';
import { Map } from 'immutable';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { NEVER } from 'rxjs';
import { fetchUserProfileData } from '@/core/learner-api/profile/requests';
import { makeState } from '@/core/model/testing/makers';
import { configureStore } from '@/core/store/store';
import { useOpponent } from './useOpponent';

jest.mock('@/core/learner-api/profile/requests', () => ({ fetchUserProfileData: jest.fn() }));

const img = [{ type: 'mobile', url: 'https://pictures/zoe.jpg' }];
const battle = {
  clientId: 'battle',
  _lessonId: 'lesson',
  users: [{ _userId: 'me' }, { _userId: 'zoe', userName: 'Captain Zoe' }],
};

/**
 * Each call renders the hook with a store of its own. The opponent's profile is in it either way;
 * hasFetch alone decides whether it counts as fetched.
 */
const meet = (hasFetch: boolean) => {
  const state = makeState({
    userProfile: { _id: 'me' },
    profiles: {
      profiles: Map([['zoe', Map([['data' as const, { _id: 'zoe', alias: 'Zoe', img }]])]]),
      hasFetch: Map([['zoe', Map([['data' as const, hasFetch]])]]),
    },
  });
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={configureStore()(() => state)}>{children}</Provider>
  );
  return renderHook(() => useOpponent(battle), { wrapper }).result.current;
};

it('knows opponents by the name in the battle and by the picture in their profile, which it asks for once', () => {
  // A request that never ends is still under way at the second render, which shares it although
  // its store is new. The third finds the profile fetched and asks for nothing.
  jest.mocked(fetchUserProfileData).mockReturnValue(() => NEVER);
  expect(meet(false)).toMatchObject({ userName: 'Captain Zoe', img });
  expect(fetchUserProfileData).toHaveBeenCalledWith({ profileId: 'zoe' });
  meet(false);
  meet(true);
  expect(fetchUserProfileData).toHaveBeenCalledTimes(1);
});
