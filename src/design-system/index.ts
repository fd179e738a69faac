/**
 * Every name of the design system in one place: the catalogue for tools and pages that show them all. Screens import
 * each control by its own path, so that the first download holds only what it draws.
 */
export { APPIconButtonDWQ } from './buttons/APPIconButtonDWQ';
export { APPLabelButtonDWQ } from './buttons/APPLabelButtonDWQ';
export { BOIconButtonDWQ } from './buttons/BOIconButtonDWQ';
export { BOLabelButtonDWQ } from './buttons/BOLabelButtonDWQ';
export { ProgressBar } from './controls/ProgressBar';
export { QuantitySelector } from './controls/QuantitySelector';
export { Radio } from './controls/Radio';
export { RawSwitch } from './controls/RawSwitch';
export { RecurrenceSelector } from './controls/RecurrenceSelector';
export { Slider } from './controls/Slider';
export { Switch } from './controls/Switch';
export { TabBar } from './controls/TabBar';
export { TagItem } from './controls/TagItem';
export { Checkbox } from './forms/Checkbox';
export { Chip } from './forms/Chip';
export { ContextMenu } from './forms/ContextMenu';
export { FormField } from './forms/FormField';
export { FormLabel } from './forms/FormLabel';
export { HelperText } from './forms/HelperText';
export { InputChip } from './forms/InputChip';
export { ValidationMessage } from './forms/ValidationMessage';
export { SearchInput } from './inputs/SearchInput';
export { TextInput } from './inputs/TextInput';
export { Badge } from './layout/Badge';
export { HStack } from './layout/HStack';
export { Spacer } from './layout/Spacer';
export { VStack } from './layout/VStack';
export { ZStack } from './layout/ZStack';
export { DesignSystemProvider } from './provider/DesignSystemProvider';
export { GlobalPortal, PORTAL_Z_INDEX } from './provider/GlobalPortal';
export { SelectDesktop } from './selects/SelectDesktop';
export { SelectMobile } from './selects/SelectMobile';
export { SelectMobileBottomSheet } from './selects/SelectMobileBottomSheet';
export { SelectMobileList } from './selects/SelectMobileList';
export { Colors } from './tokens/colors';
export { Tokens } from './tokens/tokens';
export { Body } from './typography/Body';
export { Heading } from './typography/Heading';
export { Label } from './typography/Label';
export { Subtitle } from './typography/Subtitle';
