/*
 * Shows the feedback of a milestone in a dialog: the coach's words beside their picture, then the
 * skills with the levels given. It is purely a view of its props, apart from the skill names,
 * which it takes from the store by id, and it reports closing to its parent.
 */
import { StyleSheet, View } from 'react-native';
import { FittedDialogOrSheet } from '@/common/dialogs/FittedDialogOrSheet';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { Level } from '@/common/people/skills/Level';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Person } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import type { MilestoneFeedback } from '../milestoneRequests';

/**
 * The coach may be absent or known only in part. Without one the picture is left out and the words
 * stand alone.
 */
interface MilestoneFeedbackModalProps {
  readonly feedback: MilestoneFeedback;
  readonly coach?: Partial<Person>;
  readonly onClose: () => void;
}

/** What the coach thought of it. */
export const MilestoneFeedbackModal = ({ feedback, coach, onClose }: MilestoneFeedbackModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const allSkills = useAppSelector((state) => state.skills.skills);
  // The block with the words appears only if there are any, as an evaluation can consist of levels
  // alone. The skills are optional too, and without them nothing but title, words and button
  // remains.
  return (
    <FittedDialogOrSheet onClose={onClose}>
      <Body role="heading" type="bold-1" style={styles.title}>
        {t('global-user:milestones.feedback.title')}
      </Body>
      {feedback.title ? (
        <View style={styles.comment}>
          {coach && <ProfilePictureButton profile={coach} size={40} fallbackToAvatar disableAccessibility />}
          <Body type="regular-2" style={styles.text}>
            {feedback.title}
          </Body>
        </View>
      ) : null}
      {feedback.skills?.map(({ id = '', level }) => {
        // The feedback holds ids without names. An entry whose skill isn't in the store is
        // skipped, so a level never stands there without saying what it is for.
        const skill = allSkills.get(id);
        return skill ? (
          <View key={id} style={styles.skill}>
            <Body type="medium-2" style={styles.text}>
              {skill.name}
            </Body>
            <Level value={level} />
          </View>
        ) : null;
      })}
      <APPLabelButtonDWQ
        size="large"
        variant="secondary-default"
        color={mainColor}
        label={t('global-user:close')}
        onPress={onClose}
      />
    </FittedDialogOrSheet>
  );
};

/**
 * The text style takes the free width in both kinds of row, which pushes the level to the far end
 * and lets long words wrap beside the picture.
 */
const styles = StyleSheet.create({
  title: Look.type.title,
  comment: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Tokens.spacing.md,
    padding: Tokens.spacing.md,
    borderRadius: Tokens.radius.md,
    backgroundColor: Look.color.page,
  },
  text: { flex: 1 },
  skill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Tokens.spacing.md,
    paddingVertical: Tokens.spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.softLine,
  },
});
