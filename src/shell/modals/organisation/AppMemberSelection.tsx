/*
 * Lets a user with several organisations pick the one to work for, and settles the cases that
 * leave nothing to pick. On mount an empty list ends the session, and a single or owning
 * organisation is chosen without a question; in both cases nothing is drawn. Otherwise a dialog
 * lists the organisations as radio rows. A tick stays local to the component until the button
 * sends it to the store.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { DialogCard } from '@/common/dialogs/DialogCard';
import { logout } from '@/common/session/sessionThunks';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getDesignName, getMainColor } from '@/core/context/design/designSelectors';
import { getImageUrlWithType } from '@/core/model/images';
import type { MemberConfig } from '@/core/model/records/organisation';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { changeParentMember } from '@/core/store/sessionActions';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface AppMemberSelectionProps {
  readonly onClose?: () => void;
}

/**
 * A list that is not in the store counts as an empty one, and so leads to the logout below.
 */
const NONE: readonly MemberConfig[] = [];

/**
 * The row key, the tick and the lookup all go through this one function, so they agree on which id
 * counts: _id first, _memberId only where there is none.
 */
const getId = ({ _id, _memberId }: MemberConfig): string => _id ?? _memberId ?? '';

/** The organisations of the user, to choose one. Without a choice to make it makes it. */
export const AppMemberSelectionWithProps = ({ onClose }: AppMemberSelectionProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const configs = useAppSelector(({ appContext }) => appContext.allConfigs) ?? NONE;
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const selectedDesign = useAppSelector(({ appContext }) => appContext.selectedDesign);
  const mainColor = useAppSelector(getMainColor);
  // By its id: each answer of the service brings new records of the same organisations.
  const [tickedId, setTickedId] = useState(selectedDesign);
  // Undefined while no record has the ticked id, for example when no design was selected before.
  // The button stays disabled until a row is pressed.
  const ticked = configs.find((config) => getId(config) === tickedId);

  // The owner goes before the count. With three organisations and an owner id that matches the
  // second, the second is taken; with three and no match there is no obvious one and the dialog
  // opens; with a single one, that one is taken whatever the owner id says. The owner is compared
  // with _memberId alone, not with getId.
  const obvious =
    (ownerId && configs.find(({ _memberId }) => _memberId === ownerId)) ||
    (configs.length === 1 ? configs[0] : undefined);
  // An effect event reads the values of the latest render without being a dependency, so the
  // effect below can keep its empty list and run on mount only.
  const settle = useEffectEvent(() => {
    if (!configs.length) dispatch(logout());
    else if (obvious) dispatch(changeParentMember(obvious));
  });
  useEffect(() => settle(), []);

  // Has to stay below the hooks, which must run in the same order on each render.
  if (!configs.length || obvious) return null;
  const title = t('global-user:selectParentMember.title');
  return (
    <DialogCard hasList label={title}>
      {(close) => (
        <>
          <Text style={styles.title}>{title}</Text>
          <ScrollView role="radiogroup" aria-label={title} style={styles.list}>
            {configs.map((config) => {
              // Comparing the records themselves works because ticked was found in this same array
              // during this same render.
              const isTicked = config === ticked;
              // Without a logo an empty box of the same size takes its place, so the names stay in
              // line.
              const logo = getImageUrlWithType(config.design?.companyLogo, 'mobile');
              return (
                <Pressable
                  key={getId(config)}
                  role="radio"
                  aria-checked={isTicked}
                  aria-label={getDesignName(config)}
                  onPress={() => setTickedId(getId(config))}
                  style={styles.row}
                >
                  {logo ? <CachedImage url={logo} style={styles.logo} /> : <View style={styles.logo} />}
                  <Text numberOfLines={1} style={styles.name}>
                    {getDesignName(config)}
                  </Text>
                  {isTicked && <CheckCircleIcon weight="fill" size={24} color={mainColor} />}
                </Pressable>
              );
            })}
          </ScrollView>
          <APPLabelButtonDWQ
            size="medium"
            variant="primary-default"
            color={mainColor}
            isDisabled={!ticked}
            label={t('global-user:selectParentMember.button')}
            onPress={() => {
              if (!ticked) return;
              // The choice is sent before the dialog is told to close, so onClose never comes
              // ahead of it.
              dispatch(changeParentMember(ticked));
              close(onClose);
            }}
          />
        </>
      )}
    </DialogCard>
  );
};

/**
 * Rows are at least 56 high, so a list of 360 shows six of them and part of a seventh (6 x 56 =
 * 336) before it has to scroll. flexGrow 0 keeps a short list from taking more room than its rows.
 */
const styles = StyleSheet.create({
  title: { ...Look.type.title, fontWeight: 'bold' },
  list: { maxHeight: 360, flexGrow: 0, alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  logo: { width: 40, height: 40, borderRadius: Look.corner.chip, backgroundColor: Look.color.softLine },
  name: { flex: 1, ...Look.type.text },
});
