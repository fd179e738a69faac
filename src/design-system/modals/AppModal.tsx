/*
 * Gives RawModal the padding, greatest width and corners of this family of dialogs. The caller's
 * style comes last, so a dialog such as AppConfirmModal can set a width of its own.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { radius } from '@/design-system/earlier/tokens';
import { APP_MODAL_CONTAINER_PADDING, MAX_APP_MODAL_WIDTH } from './modalLayout';
import { RawModal, type RawModalProps } from './RawModal';

export interface AppModalProps extends Omit<RawModalProps, 'modalStyle' | 'containerStyle'> {
  readonly style?: StyleProp<ViewStyle>;
}

export const AppModal = ({ style, ...modalProps }: AppModalProps) => (
  <RawModal
    {...modalProps}
    containerStyle={{ padding: APP_MODAL_CONTAINER_PADDING }}
    modalStyle={[{ maxWidth: MAX_APP_MODAL_WIDTH, borderRadius: radius.$400 }, style]}
  />
);
