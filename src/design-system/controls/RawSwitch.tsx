import { SwitchPressable, type SwitchState } from './SwitchPressable';
import { type SwitchSize, SwitchTrack } from './SwitchTrack';

interface RawSwitchProps extends SwitchState {
  readonly size?: SwitchSize;
}

/** A switch without a text beside it: it needs an accessibility label. */
export const RawSwitch = ({ size, ...state }: RawSwitchProps) => (
  <SwitchPressable {...state}>
    <SwitchTrack isChecked={state.isChecked} isDisabled={state.isDisabled} size={size} />
  </SwitchPressable>
);
