/*
 * Draws the button within a store, clicks it and checks whether onPress was called, and with what.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { makeState } from '@/core/model/testing/makers';
import { configureStore } from '@/core/store/store';
import { ProfilePictureButton } from './ProfilePictureButton';

const profile = { _id: 'ann', img: [{ type: 'mobile', url: 'https://pictures/ann.jpg' }] } as const;

/**
 * The given props come last and so win over the defaults. The click is already done when the mock
 * is returned.
 */
const draw = (props: Partial<Parameters<typeof ProfilePictureButton>[0]>) => {
  const onPress = jest.fn();
  const state = makeState();
  render(
    <Provider store={configureStore()(() => state)}>
      <ProfilePictureButton size={24} profile={profile} onPress={onPress} {...props} />
    </Provider>,
  );
  fireEvent.click(screen.getByRole('button'));
  return onPress;
};

it('can be pressed only where it leads to a profile', () => {
  expect(draw({})).not.toHaveBeenCalled();
});

// The profile's _id matters here too: without any id the button would stay disabled.
it('hands over whose picture it is', () => {
  expect(draw({ goToProfileOnPress: true })).toHaveBeenCalledWith(profile);
});
