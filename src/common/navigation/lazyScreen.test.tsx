/*
 * Checks that the arrival of a lazy screen makes presses rest, and that the arrival of a lazy
 * extra doesn't.
 */
import { render } from '@testing-library/react';
import { restPresses } from '@/platform/userInput/pressRest';
import { lazyExtra, lazyScreen } from './lazyScreen';

jest.mock('@/platform/userInput/pressRest', () => ({ restPresses: jest.fn() }));

const load = async () => ({ default: () => 'Here' });

it.each([
  ['a screen that comes late takes no press for a moment', lazyScreen, true],
  ['what nobody waits for takes no press from the rest of the screen', lazyExtra, false],
])('%s', async (_name, makeLazy, isResting) => {
  const Part = makeLazy(load, () => null);
  const { findByText } = render(<Part />);
  // A waiting screen has already called it when it mounted; only the calls at the arrival may
  // count.
  jest.mocked(restPresses).mockClear();
  await findByText('Here');
  expect(jest.mocked(restPresses).mock.calls.length > 0).toBe(isResting);
});
