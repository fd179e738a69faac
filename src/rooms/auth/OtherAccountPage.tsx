/*
 * Asks which of two people is using the device when a link is for somebody other than the user
 * signed in. The first button carries the link's name and accepts it; the second carries the
 * current user's name and declines. The page only reports the choice: the switch itself is left to
 * the caller's callbacks.
 */
import { useState } from 'react';
import { WholeWindow } from '@/common/dialogs/WholeWindow';
import { GatePage } from '@/common/page/GatePage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppSelector } from '@/core/store/hooks';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { LoginButton } from './login/steps/LoginButton';

export interface OtherAccountProps {
  /** Whose link it is. */
  readonly name: string;
  readonly onAccept: () => void;
  readonly onDecline: () => void;
}

/** A link signs somebody in while somebody else is: one of the two is here. */
export default function OtherAccountPage({ name, onAccept, onDecline }: OtherAccountProps) {
  const t = useTranslate();
  // The design may give no main colour, and the buttons need one.
  const mainColor = useAppSelector(getMainColor) ?? fallbackDesign.mainColor;
  const currentName = useAppSelector(({ userProfile }) => getUserDisplayName(userProfile));
  // What waits to be sent goes first.
  const [isLeaving, setIsLeaving] = useState(false);
  // The flag is set before the callback so that the first button shows it is loading and the
  // second is disabled while the switch is under way. It stays set until the page is unmounted.
  const accept = (): void => {
    setIsLeaving(true);
    onAccept();
  };
  return (
    <WholeWindow>
      <GatePage title={t('global-user:sharedDevice.checkIdentityModal.loginBtn')}>
        <LoginButton label={name} mainColor={mainColor} isLoading={isLeaving} onPress={accept} />
        <Body type="regular-2" color={Tokens.color.text.neutral.secondary}>
          {t('global-user:noGroupAccess.connectedAs')}
        </Body>
        <LoginButton
          label={currentName}
          mainColor={mainColor}
          isSecondary
          isDisabled={isLeaving}
          onPress={onDecline}
        />
      </GatePage>
    </WholeWindow>
  );
}
