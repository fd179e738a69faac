/**
 * Every name of the design system in one place: the catalogue for tools and pages that show them all. Screens import
 * each control by its own path, so that the first download holds only what it draws.
 */
export { AppBottomSheet, BottomSheetScrollView } from './bottom-sheet/AppBottomSheet';
export { AppBottomSheetWithTitle } from './bottom-sheet/AppBottomSheetWithTitle';
export { APPIconButtonDWQ } from './buttons/APPIconButtonDWQ';
export { APPLabelButtonDWQ } from './buttons/APPLabelButtonDWQ';
export { BOIconButtonDWQ } from './buttons/BOIconButtonDWQ';
export { BOLabelButtonDWQ } from './buttons/BOLabelButtonDWQ';
export { Accordion } from './controls/Accordion';
export { ProgressBar } from './controls/ProgressBar';
export { QuantitySelector } from './controls/QuantitySelector';
export { Radio } from './controls/Radio';
export { RawSwitch } from './controls/RawSwitch';
export { RecurrenceSelector } from './controls/RecurrenceSelector';
export { Slider } from './controls/Slider';
export { Switch } from './controls/Switch';
export { TabBar } from './controls/TabBar';
export { TagItem } from './controls/TagItem';
export { DatePicker } from './dates/DatePicker';
export { TimePicker } from './dates/TimePicker';
export { AppButton, AppIconButton, BOButton, BOIconButton } from './earlier/buttons';
export { fontStyle, getFontWeightStyle, getWeightNameFromNumber } from './earlier/fontStyle';
export { IconButton } from './earlier/IconButton';
export { Tag } from './earlier/Tag';
export { borderWidth, colors, easings, radius, shadows, spacing } from './earlier/tokens';
export {
  AppHeading1,
  AppHeading2,
  AppHeading3,
  AppHeading4,
  AppHeading5,
  AppHeading6,
  BaseText,
  BOHeading1,
  BOHeading2,
  BOHeading3,
  BOHeading4,
  BOHeading5,
  BOHeading6,
  Body1,
  Body2,
  Body3,
  Button1,
  Button2,
  Button3,
  Label1,
  Label2,
  Label3,
  Link1,
  Link2,
  Link3,
  Subtitle1,
  Subtitle2,
  Subtitle3,
} from './earlier/typography';
export { Checkbox } from './forms/Checkbox';
export { Chip } from './forms/Chip';
export { ContextMenu } from './forms/ContextMenu';
export { FormField } from './forms/FormField';
export { FormLabel } from './forms/FormLabel';
export { HelperText } from './forms/HelperText';
export { InputChip } from './forms/InputChip';
export { ValidationMessage } from './forms/ValidationMessage';
export * from './icons/designSystemIcons';
export { SearchInput } from './inputs/SearchInput';
export { TextArea, TextAreaState } from './inputs/TextArea';
export { TextInput } from './inputs/TextInput';
export { Badge } from './layout/Badge';
export { HStack } from './layout/HStack';
export { Spacer } from './layout/Spacer';
export { VStack } from './layout/VStack';
export { ZStack } from './layout/ZStack';
export { Alert } from './messages/Alert';
export { AppConfirmModal, AppDeleteModal, AppQuestionModal, AppWarningModal } from './modals/AppConfirmModal';
export { AppModal } from './modals/AppModal';
export {
  BO_MODAL_FOOTER_HEIGHT,
  BO_MODAL_HEADER_HEIGHT,
  BOConfirmModal,
  BODeleteModal,
  BOModal,
  BOModalBody,
  BOModalFooter,
  BOModalHeader,
  BOQuestionModal,
  BOWarningModal,
} from './modals/BOModal';
export { DesignSystemProvider } from './provider/DesignSystemProvider';
export { GlobalPortal, PORTAL_Z_INDEX } from './provider/GlobalPortal';
export { SelectDesktop } from './selects/SelectDesktop';
export { SelectMobile } from './selects/SelectMobile';
export { SelectMobileBottomSheet } from './selects/SelectMobileBottomSheet';
export { SelectMobileList } from './selects/SelectMobileList';
export { Toast } from './toasts/Toast';
export {
  defaultErrorToast,
  defaultInfoToast,
  defaultNeutralToast,
  defaultSuccessToast,
  defaultWarningToast,
  showToast,
} from './toasts/toasts';
export { Colors } from './tokens/colors';
export { Tokens } from './tokens/tokens';
export { Tooltip } from './tooltip/Tooltip';
export { Body } from './typography/Body';
export { Heading } from './typography/Heading';
export { Label } from './typography/Label';
export { Subtitle } from './typography/Subtitle';
