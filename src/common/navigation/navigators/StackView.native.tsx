import { NativeStackView } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { StackViewProps } from './stackViewTypes';

/** The phone's own stack. */
export const StackView = NativeStackView as unknown as ComponentType<StackViewProps>;
