/*
 * Checks TextInput in a rendered DOM: one test follows counter, clear button and focus through
 * typing and clearing, the other sends single keys to a numeric field.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { TextInput } from './TextInput';

/**
 * Plays the owner: the text changes through its state, so clearing works by way of onClear.
 */
const Title = () => {
  const [title, setTitle] = useState('abc');
  return (
    <TextInput label="Title" value={title} onChange={setTitle} onClear={() => setTitle('')} maxLength={40} />
  );
};

it('counts what the owner shows, also after clearing, and waits for another text', () => {
  render(<Title />);
  expect(screen.getByText('3/40')).toBeTruthy();
  fireEvent.change(screen.getByLabelText('Title'), { target: { value: 'abcd' } });
  expect(screen.getByText('4/40')).toBeTruthy();
  fireEvent.click(screen.getByRole('button'));
  expect(screen.getByText('0/40')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
  expect(document.activeElement).toBe(screen.getByLabelText('Title'));
});

it.each([
  ['5', true],
  ['a', false],
  ['-', false],
  [' ', false],
  ['٣', false],
  ['Tab', true],
  ['Home', true],
  ['Delete', true],
  ['ArrowLeft', true],
])('a numeric field, and the key %p: %p', (key, passes) => {
  // fireEvent returns false once a handler has called preventDefault, so the result tells whether
  // the key got through. Both numeric props are needed to switch the filter on.
  render(<TextInput label="Code" inputMode="numeric" keyboardType="numeric" submitBehavior="submit" />);
  expect(fireEvent.keyDown(screen.getByLabelText('Code'), { key })).toBe(passes);
});
