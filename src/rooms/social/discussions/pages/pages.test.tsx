/*
 * Opens two discussions in turn on the same page, as notifications would, through a real
 * navigator, store and reducers. It checks that the page follows the new parameters and that a
 * draft kept for the first discussion doesn't turn up under the second.
 */
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { byId, makeState } from '@/core/model/testing/makers';
import { KEEP_COMMENT_DRAFT } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import type { StoredDiscussion } from '@/core/store/state/social';
import { configureStore } from '@/core/store/store';
import DiscussionCommentsList from './DiscussionCommentsList';
import DiscussionListRoot from './DiscussionListRoot';

// Jest lifts this above the imports, so the pages load with a line that claims to be there and
// does nothing when joined or left.
jest.mock('../discussionSocket', () => ({
  hasDiscussionLine: () => true,
  joinDiscussion: () => async () => {},
  leaveDiscussion: () => () => {},
}));

/**
 * Holds just a few fields, hence the cast through unknown.
 */
const inLesson = (_id: string, _lessonId: string) =>
  ({ _id, _lessonId, _userId: 'mia', title: 'Hello', comments: [] }) as unknown as StoredDiscussion;

it('stays with a notification that opens another discussion on the page of the first, and mixes no words', async () => {
  const reduce = buildReducers();
  // Only d1 is stored, so the pages open d2 without knowing it beforehand.
  const first = makeState({ comment: { discussions: byId(inLesson('d1', 'l1')) } });
  const store = configureStore()((state = first, action) => reduce(state, action));
  const write = (draftKey: string, text: string) =>
    store.dispatch({ type: KEEP_COMMENT_DRAFT, draftKey, draft: { text, linked: [] } });
  // The draft's key is the discussion's id, the one that the last expectation looks for.
  write('d1', 'In hall 3');
  const Stack = createCustomStackNavigator();
  const ref = createNavigationContainerRef();
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
        <NavigationContainer ref={ref}>
          <Stack.Navigator>
            <Stack.Screen name="Home" component={() => null} />
            <Stack.Screen name="DiscussionList" component={DiscussionListRoot as never} />
            <Stack.Screen name="DiscussionCommentsList" component={DiscussionCommentsList as never} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaInsetsContext>
    </Provider>,
  );
  // Navigating to the screen already in front changes its parameters instead of stacking a second
  // page, which is the case the keys in both pages exist for. The async act lets pending promises
  // settle before the checks.
  const open = (name: string, params: object) =>
    act(async () => ref.dispatch(CommonActions.navigate(name, params, { pop: true })));
  // Both pages run against one store, so the draft has to outlast all four openings.
  for (const name of ['DiscussionList', 'DiscussionCommentsList']) {
    await open(name, { type: 'lesson', contentId: 'l1', discussionId: 'd1' });
    await open(name, { type: 'lesson', contentId: 'l2', discussionId: 'd2' });
    expect(ref.getCurrentRoute()).toMatchObject({ name, params: { contentId: 'l2' } });
    // A composer carried over from d1 to d2 could file its words under another key, and the list
    // would no longer be just d1.
    expect([...store.getState().comment.drafts.keys()]).toEqual(['d1']);
  }
});
