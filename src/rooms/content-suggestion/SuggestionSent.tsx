/*
 * Renders a dialog with a tick, a title and two buttons, one to write another question and one to
 * go to the home screen. It holds no state: whoever renders it decides when it is there and takes
 * it away in onClose. Both buttons hand their next step to the close function they get from
 * DialogCard instead of calling onClose themselves.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DialogCard } from '@/common/dialogs/DialogCard';
import { goToDefaultHomeRoute } from '@/common/navigation/navigationThunks';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** Thanks for a question, and asks what to do next. */
export const SuggestionSent = ({ onClose }: { readonly onClose: () => void }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Design colours come as a pair: mainColorText is used on top of mainColor, for the tick as well
  // as for the first button.
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Used twice, as the label of the dialog and as its visible heading, so that both say the same.
  const title = t('global-user:contentSuggest.created');
  return (
    <DialogCard label={title}>
      {(close) => (
        <>
          <View style={[styles.sign, { backgroundColor: mainColor }]}>
            <CheckCircleIcon size={44} color={mainColorText} />
          </View>
          <Text role="heading" style={[styles.title, { color: mainColor }]}>
            {title}
          </Text>
          <Text style={styles.text}>{t('global-user:contentSuggest.createdContinueMessage')}</Text>
          <RoundedButton
            text={t('global-user:contentSuggest.createNewQuizz')}
            textColor={mainColorText}
            bgColor={mainColor}
            btnStyle={styles.button}
            onPress={() => close(onClose)}
          />
          <RoundedButton
            text={t('global-user:contentSuggest.backToHome')}
            variant="outlined"
            textColor={Look.color.text}
            btnStyle={styles.button}
            onPress={() =>
              close(() => {
                // Clears the flag of the screen below before leaving it. Without this, a screen
                // that stays mounted would still show the dialog when the learner comes back.
                onClose();
                dispatch(goToDefaultHomeRoute());
              })
            }
          />
        </>
      )}
    </DialogCard>
  );
};

const styles = StyleSheet.create({
  sign: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  button: { minWidth: 240, height: 44 },
});
