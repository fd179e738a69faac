/*
 * Builds the menu behind the three dots of a message and runs the chosen action. The options are
 * put together on each render from whose message it is, what the configuration allows and which
 * callbacks the parent gives. The menu itself does no work on the message: the callbacks do.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { canReportComments } from '@/core/context/configuration/memberConfig';
import { useAppSelector } from '@/core/store/hooks';
import { ContextMenu, type ContextMenuOption } from '@/design-system/forms/ContextMenu';
import { ClipboardIcon } from '@/design-system/icons/general/ClipboardIcon';
import { DotsThreeOutlineIcon } from '@/design-system/icons/general/DotsThreeOutlineIcon';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface MessageMenuProps {
  readonly isOwn: boolean;
  readonly onCopy: () => void;
  readonly onRemove: () => void;
  /** Absent where nothing can be reported. */
  readonly onReport?: () => void;
}

/**
 * Each option carries its own action, so the press handler calls run without looking at the id,
 * and a new option needs no change there.
 */
interface Option extends ContextMenuOption {
  readonly run: () => void;
}

/** What can be done with a message beside answering it. */
export const MessageMenu = ({ isOwn, onCopy, onRemove, onReport }: MessageMenuProps) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const canReport = useAppSelector(canReportComments);
  // The argument is the last part of a translation key, so it must match an entry under
  // commentActions; copy, remove and report are used here.
  const name = (action: string): string => t(`global-user:chat.commentActions.${action}`);

  // Copying is offered for any message, so the menu is never empty.
  const options: Option[] = [
    { id: 'copy', type: 'neutral', label: name('copy'), Icon: ClipboardIcon, run: onCopy },
  ];
  // Removing and reporting exclude each other. An own message gets remove even if onReport is
  // given; another's gets report only if the configuration allows it and the parent passed
  // onReport, and is otherwise left with copy.
  if (isOwn)
    options.push({ id: 'remove', type: 'danger', label: name('remove'), Icon: TrashIcon, run: onRemove });
  else if (canReport && onReport)
    options.push({ id: 'report', type: 'danger', label: name('report'), Icon: WarningIcon, run: onReport });

  return (
    <ContextMenu
      isOpen={isOpen}
      items={options}
      onClose={() => setIsOpen(false)}
      onItemPress={({ run }) => run()}
    >
      <Pressable
        role="button"
        aria-label={t('global-user:chat.commentActions.title')}
        aria-expanded={isOpen}
        hitSlop={10}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.button}
      >
        <DotsThreeOutlineIcon size={18} color={Look.color.hint} weight="fill" />
      </Pressable>
    </ContextMenu>
  );
};

const styles = StyleSheet.create({
  button: { width: 28, height: 24, alignItems: 'center', justifyContent: 'center' },
});
