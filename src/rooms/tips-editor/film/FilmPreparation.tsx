import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { closeTipsEdition } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getTipAssets } from '@/core/model/tip/timeline';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useEditedTip } from '../stack/editionContext';
import { fetchMissingFilms } from './fetchMissingFilms';

/** The films of a tip that was made on another device come first: they are cut without a line. */
export const FilmPreparation = ({ children }: { readonly children: ReactNode }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const tip = useEditedTip();
  const hasFilms = tip.tipsType === 'tips' && getTipAssets(tip).length > 0;
  const [progress, setProgress] = useState(hasFilms ? 0 : 100);

  const start = useEffectEvent(() => dispatch(fetchMissingFilms(tip)).subscribe(setProgress));
  useEffect(() => {
    const work = start();
    return () => work.unsubscribe();
  }, []);

  if (progress >= 100) return children;
  return (
    <View style={styles.page}>
      <View style={styles.close}>
        <APPIconButtonDWQ
          variant="ghost-default"
          size="medium"
          color={mainColor}
          Icon={XIcon}
          accessibilityLabel={t('global-user:close')}
          onPress={() => dispatch(closeTipsEdition())}
        />
      </View>
      <View role="status" style={styles.progress}>
        <Text style={styles.text}>{t('global-user:tipsEdit.loadTips')}</Text>
        <ProgressBar progress={progress} color={mainColor} containerStyle={styles.bar} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  close: { alignSelf: 'flex-start', padding: 8 },
  progress: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingBottom: 60 },
  text: { ...Look.type.text, color: Look.color.text },
  bar: { width: 200 },
});
