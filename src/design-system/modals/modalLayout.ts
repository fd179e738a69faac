/*
 * Sets the width limits of modals and decides whether the window can hold a full-width confirm
 * modal with padding on both sides.
 */
import { useWindowDimensions } from 'react-native';
import { spacing } from '@/design-system/earlier/tokens';

export const MAX_APP_MODAL_WIDTH = 600;
export const MAX_APP_CONFIRM_MODAL_WIDTH = 520;
/** Margin that is left free around a modal. */
export const APP_MODAL_CONTAINER_PADDING = spacing.$6;

export const useIsLargeConfirmAppModal = (): boolean =>
  useWindowDimensions().width >= MAX_APP_CONFIRM_MODAL_WIDTH + 2 * APP_MODAL_CONTAINER_PADDING;
