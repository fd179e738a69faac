/*
 * Puts a sound of a text into an audio bar; its address doubles as the id, so equal addresses give
 * equal ids.
 */
import { AudioBar } from '@/common/content/media/AudioBar';
import { useTranslate } from '@/i18n/useTranslate';

export interface TextSoundProps {
  readonly url: string;
  readonly isActive: boolean;
}

/** A sound in a text. */
export const TextSound = ({ url, isActive }: TextSoundProps) => {
  const t = useTranslate();
  return <AudioBar id={url} url={url} title={t('global-user:audio')} isActive={isActive} />;
};
