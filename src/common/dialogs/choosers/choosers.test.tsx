/*
 * Runs the choosers in a real store and design system and reads them as a screen reader would, by
 * role and label. One test covers the search and its threshold, the other covers clearing a choice
 * and presses during closing.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { CategoryPickerModal } from './CategoryPickerModal';
import { ElementChooserModal } from './ElementChoosers';

const draw = (dialog: ReactElement) =>
  render(
    <Provider store={configureStore()(buildReducers())}>
      <DesignSystemProvider>{dialog}</DesignSystemProvider>
    </Provider>,
  );
const press = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));
/**
 * Gives the labels in the order on screen, so the comparisons below check the order too.
 */
const getNames = () => screen.getAllByRole('radio').map((row) => row.getAttribute('aria-label'));

/**
 * Eight names, each with an 'Old' twin, make 16 elements: just one more than a chooser shows
 * without a search field.
 */
const LANGUAGES = ['Basque', 'Czech', 'Danish', 'Dutch', 'English', 'Finnish', 'French', 'German'].flatMap(
  (label) => [
    { key: label, label },
    { key: `${label}-old`, label: `Old ${label}` },
  ],
);

it('finds one element of a long list', () => {
  const onChoose = jest.fn();
  const { unmount } = draw(<ElementChooserModal data={LANGUAGES} activeValue="Dutch" onChoose={onChoose} />);
  expect(screen.getByRole('radio', { checked: true }).getAttribute('aria-label')).toBe('Dutch');
  // Capitals in the middle of a word: the search must ignore case and match inside a label, which
  // leaves Danish, Finnish and their twins.
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'NISH' } });
  expect(getNames()).toEqual(['Danish', 'Old Danish', 'Finnish', 'Old Finnish']);
  press('Old Finnish');
  expect(onChoose).toHaveBeenCalledWith({ key: 'Finnish-old', label: 'Old Finnish' });
  // Takes the first dialog away, or its search field would still be found by the query below.
  unmount();

  // 15 elements sit exactly on the limit, so no field may appear.
  draw(<ElementChooserModal data={LANGUAGES.slice(1)} />);
  expect(screen.queryByRole('textbox')).toBeNull();
});

it('takes a category back when it is pressed again, and what is pressed while the dialog closes does not count', () => {
  const onChoose = jest.fn();
  const food = { _id: 'food', name: 'Food' };
  const bread = { _id: 'bread', name: 'Bread', _parentIds: ['food'] };
  draw(<CategoryPickerModal categories={[food, bread]} activeCategoryId="food" onChoose={onChoose} />);
  // Food is the active category, so this press clears it and starts the closing. The press on
  // Bread comes during that, and the single recorded call shows that it was dropped.
  press('Food');
  press('Bread');
  expect(onChoose.mock.calls).toEqual([[undefined]]);
});
