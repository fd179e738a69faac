/*
 * Checks which days the calendar hands to onChange while today is held at 20 May 2026. An empty
 * value leads through year, month and day; a given value opens on its days at once.
 */
import { render, screen } from '@testing-library/react';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { press } from '@/rooms/auth/testing/signInService';
import BirthDateCalendar from './BirthDateCalendar';

it.each([
  ['', ['2005', 'February', 'Born 28 February 2005'], ['2005-02-28']],
  ['2026-05-19', ['Born 18 May 2026'], ['2026-05-18']],
  ['2026-05-19', ['Born 21 May 2026'], []],
])(
  'with %j chosen it asks for %j, and takes no day that is still to come',
  async (value, presses, chosen) => {
    // Months count from zero, so 4 is May. The timers named here stay real, so that waiting for
    // the buttons can go on.
    jest.useFakeTimers({
      now: new Date(2026, 4, 20),
      doNotFake: ['setTimeout', 'setInterval', 'queueMicrotask'],
    });
    const onChange = jest.fn();
    render(
      <DesignSystemProvider>
        <BirthDateCalendar value={value} onChange={onChange} onClose={jest.fn()} accessibilityLabel="Born" />
      </DesignSystemProvider>,
    );
    await screen.findAllByRole('button');
    for (const name of presses) press(name);
    expect(onChange.mock.calls.flat()).toEqual(chosen);
  },
);
