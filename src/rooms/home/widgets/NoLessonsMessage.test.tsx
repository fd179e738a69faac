/*
 * Renders the message over a fixed store state and compares the text it leaves, for four pairings
 * of lesson status and general fetch flag.
 */
import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { makeState } from '@/core/model/testing/makers';
import { NoLessonsMessage } from './NoLessonsMessage';

// The mocks ignore their props and return one word each, so the container's text tells which
// message was drawn.
jest.mock('@/common/page/messages/ListMessage', () => ({ ListMessage: () => 'none' }));
jest.mock('@/common/page/messages/LoadFailure', () => ({ LoadFailure: () => 'failed' }));

it.each([
  ['still coming', 'loading', true, ''],
  ['lost, and asked for again', 'loading-error', true, ''],
  ['lost for good', 'loading-error', false, 'failed'],
  ['none', 'loading-success', false, 'none'],
] as const)('tells why there are no capsules: %s', (_case, lessons, isFetching, message) => {
  // Both sources count as asked in each case, so only the status and the flag vary.
  const state = makeState({
    loadingStatus: { lessons },
    appContextNatif: { 'global-loading': isFetching },
    lessonsPrivate: { loading: lessons === 'loading', hasFetchLessons: true },
    lessonsCatalog: { hasFetchLessons: true },
  });
  const { container } = render(
    <Provider store={createStore(() => state)}>
      <NoLessonsMessage />
    </Provider>,
  );
  expect(container.textContent).toBe(message);
});
