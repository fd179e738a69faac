export { useDialogLayer as useKeyboardDialog } from '@/design-system/accessibility/useDialogLayer';
