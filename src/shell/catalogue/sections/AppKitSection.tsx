/*
 * Shows rounded buttons, inline selects, the earlier text fields and pictures as rows of one
 * section. The chosen option and the text of the "Name" field are held here and go back down on
 * the next render, while the other samples are fixed.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { CloseButton } from '@/common/page/CloseButton';
import { AvatarImage } from '@/common/people/avatar/AvatarImage';
import { avatarPictures } from '@/common/people/avatar/avatarPictures';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { contentPlaceholder } from '@/design-system/media/contentPlaceholder';
import { InlineSimpleSelect } from '@/design-system/selects/inline/InlineSimpleSelect';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import type { SelectOption } from '@/design-system/selects/inline/selectConstants';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * Each field asks for 250 and takes a share of what is left. Two stand side by side from 500 plus
 * the gap; with less room the second wraps and fills a line of its own.
 */
const COLUMN = { flexGrow: 1, flexBasis: 250 } as const;
/**
 * Has to keep the value 'accepted', with which the section starts, or the selects would begin with
 * a value that none of their options has.
 */
const OPTIONS: readonly SelectOption[] = [
  { value: 'pending', label: 'Pending', color: '#B67E4A' },
  { value: 'accepted', label: 'Accepted', color: '#0C9267' },
  { value: 'refused', label: 'Refused', color: '#9B153D' },
];
const PICTURE = { width: 96, height: 96, borderRadius: 8 } as const;
/**
 * The radius is half of the side, 64 / 2 = 32, which makes the picture a circle. Change the two
 * together.
 */
const AVATAR = { width: 64, height: 64, borderRadius: 32 } as const;

/**
 * The fallback colour applies only when the property is undefined.
 */
export const AppKitSection = ({ color = '#00b1d0' }: SectionProps) => {
  const [value, setValue] = useState<SelectOption['value']>('accepted');
  const [text, setText] = useState('');
  // Both selects spread this one object, so a choice made in either shows in both.
  const select = { options: OPTIONS, selectedOptionValue: value, onSelect: setValue, placeholder: 'State' };
  // The first select lies on zIndex 2 and the second on 1, so that whatever the first draws beyond
  // its own box covers the second when the columns wrap. The avatars follow the entries of
  // avatarPictures: one added there appears here by itself, with its index as its rank, counted
  // from 0.
  return (
    <CatalogueSection title="App kit">
      <CatalogueRow title="Rounded buttons">
        <RoundedButton text="Start" textColor="white" bgColor={color} />
        <RoundedButton text="With an icon" textColor="white" bgColor={color} Icon={TrophyIcon} />
        <RoundedButton text="Outlined" textColor={color} variant="outlined" />
        <RoundedButton text="Disabled" textColor="white" bgColor={color} disabled />
        <RoundedButton text="Loading" bgColor={color} isLoading />
        <CloseButton design={{ mainColor: color }} />
      </CatalogueRow>
      <CatalogueRow title="Inline selects">
        <View style={[COLUMN, { zIndex: 2 }]}>
          <InlineSimpleSelect {...select} isClearable />
        </View>
        <View style={[COLUMN, { zIndex: 1 }]}>
          <InlineSimpleSelect {...select} isSearchable searchPlaceholder="Search" noOptionsLabel="None" />
        </View>
      </CatalogueRow>
      <CatalogueRow title="Earlier fields">
        <LabelledTextInput
          label="Name"
          value={text}
          onChange={setText}
          mainColor={color}
          containerStyle={COLUMN}
        />
        <LabelledTextInput label="Wrong" error errorMessage="Write a name" containerStyle={COLUMN} />
      </CatalogueRow>
      <CatalogueRow title="Pictures">
        <CachedImage placeHolderImage={contentPlaceholder} style={PICTURE} />
        <CachedImage url="/missing.jpg" style={PICTURE} />
        <AvatarImage style={AVATAR} accessibilityLabel="Nobody" />
        {Object.keys(avatarPictures).map((name, rank) => (
          <AvatarImage
            key={name}
            avatar={{ _id: name, name, rank, points: 0 }}
            style={AVATAR}
            accessibilityLabel={name}
          />
        ))}
      </CatalogueRow>
    </CatalogueSection>
  );
};
