/*
 * Checks which texts the bottom bar shows in each situation, and what the Enter key does there.
 * The show helper renders the bar with default props, waits, presses Enter once and returns how
 * often each callback ran. The table then compares those counts and the texts on screen.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { makeQuestion, makeState } from '@/core/model/testing/makers';
import { KEY_PRESSED_DELAY } from '@/design-system/hooks/useKeyPress';
import en from '@/i18n/bundles/en.json';
import { addBundle, DEFAULT_NAMESPACE } from '@/i18n/translator';
import { QuestionBottomBar } from './QuestionBottomBar';

type BarProps = Partial<Parameters<typeof QuestionBottomBar>[0]>;

// The expected texts are those of the real English bundle, so rewording them there affects this
// table.
beforeAll(() => addBundle('en', DEFAULT_NAMESPACE, en));
// Must be in place before show renders, because it moves the clock by hand.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The defaults describe an answer that is ready to confirm; the props of a case come last and
 * override them.
 */
const show = (props: BarProps) => {
  const onValidateAnswer = jest.fn();
  const onNextQuestion = jest.fn();
  render(
    <Provider store={legacy_createStore(() => makeState())}>
      <NavigationContainer>
        <QuestionBottomBar
          design={{ mainColor: '#1d4e89' }}
          question={makeQuestion()}
          disabled={false}
          isFeedbackVisible={false}
          isCorrectAnswer={false}
          questionIsAnswered={false}
          onValidateAnswer={onValidateAnswer}
          onNextQuestion={onNextQuestion}
          {...props}
        />
      </NavigationContainer>
    </Provider>,
  );
  // Enter is pressed only after this delay has run out. Wrapping it in act applies the updates
  // that the timers cause.
  act(() => jest.advanceTimersByTime(KEY_PRESSED_DELAY));
  fireEvent.keyDown(document.body, { key: 'Enter' });
  return { confirmed: onValidateAnswer.mock.calls.length, wentOn: onNextQuestion.mock.calls.length };
};

/**
 * The default for isCorrectAnswer is false, so this alone reads as a wrong answer.
 */
const judged = { isFeedbackVisible: true, questionIsAnswered: true } as const;

// 245,000 ms are 245 seconds, or 4 minutes and 5 seconds, hence 04:05. That text takes the place
// of Next, and the disabled button ignores Enter.
it.each<[string, BarProps, readonly string[], { confirmed: number; wentOn: number }]>([
  ['nothing chosen yet', { disabled: true }, ['Confirm'], { confirmed: 0, wentOn: 0 }],
  ['an answer to confirm', {}, ['Confirm'], { confirmed: 1, wentOn: 0 }],
  ['a judged answer', judged, ['Wrong answer', 'Next'], { confirmed: 0, wentOn: 1 }],
  [
    'a right answer while time has to pass',
    { ...judged, isCorrectAnswer: true, displayRemainingTime: true, remainingTime: 245_000 },
    ['Correct answer', 'Remaining time: 04:05'],
    { confirmed: 0, wentOn: 0 },
  ],
  ['an opinion, given', { isNeutral: true, questionIsAnswered: true }, ['Next'], { confirmed: 0, wentOn: 1 }],
  [
    'a live session that waits for the others',
    { isLive: true, questionIsAnswered: true },
    ['Waiting for other participants'],
    { confirmed: 0, wentOn: 0 },
  ],
  ['a live session, judged', { isLive: true, ...judged }, ['Wrong answer'], { confirmed: 0, wentOn: 0 }],
])('%s', (_name, props, texts, enter) => {
  expect(show(props)).toEqual(enter);
  // Texts from this list that a case does not name must be absent, so a case also fails when a
  // button too many appears.
  const all = ['Confirm', 'Next', 'Correct answer', 'Wrong answer', 'Waiting for other participants'];
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  for (const text of all.filter((other) => !texts.includes(other)))
    expect(screen.queryByText(text)).toBeNull();
});
