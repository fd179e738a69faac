/*
 * Shows switches, tab bars, tags, a slider with a progress bar, and badges. Three states held here
 * tie samples together, so that a change in one can be seen in another: the live switches are
 * opposites, both tab bars follow one active tab, and the slider moves the progress bar. Tags and
 * badges are mapped from constant lists and don't change.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { RawSwitch } from '@/design-system/controls/RawSwitch';
import { Slider } from '@/design-system/controls/Slider';
import { Switch } from '@/design-system/controls/Switch';
import { TabBar } from '@/design-system/controls/TabBar';
import { TagItem } from '@/design-system/controls/TagItem';
import { BellIcon } from '@/design-system/icons/general/BellIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { Badge } from '@/design-system/layout/Badge';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * One plain tab, one with an indicator and one disabled. The state below starts with the id
 * 'correction', so that id has to stay in step with it.
 */
const TABS = [
  { id: 'correction', label: 'Correction' },
  { id: 'answers', label: 'My answers', showIndicator: true },
  { id: 'results', label: 'Results', isDisabled: true },
];
/**
 * Each tone is joined with both looks, which gives variants such as 'primary-ai' and
 * 'secondary-ai'. The literal types let the compiler check the joined name; plain strings would
 * not.
 */
const TONES = ['neutral', 'brand', 'info', 'success', 'danger', 'warning', 'ai', 'client'] as const;
/**
 * Gives the slider's column and the progress bar the same basis of 280 and the same share of the
 * room left.
 */
const WIDE = { flexGrow: 1, flexBasis: 280 } as const;

export const SmallControlsSection = ({ color }: SectionProps) => {
  // The large switch shows this value and the medium one its opposite. Turning the medium one on
  // calls its handler with true, which stores false and so turns the large one off.
  const [isOn, setIsOn] = useState(true);
  // Both bars read and set this one id, so a press in either moves the two.
  const [tab, setTab] = useState('correction');
  // The slider runs from 0 to 2000 and the bar gets a twentieth of it: 500 gives 25 and 2000 gives
  // 100. Another maximum needs another divisor.
  const [size, setSize] = useState(500);
  // The badges try a one-digit number, a three-digit number and a text; each value is its own key,
  // so they must differ.
  return (
    <CatalogueSection title="Small controls">
      <CatalogueRow title="Switches">
        <Switch label="Large" isChecked={isOn} onChange={setIsOn} IconLeft={BellIcon} />
        <Switch
          label="Medium"
          size="medium"
          labelPosition="right"
          isChecked={!isOn}
          onChange={(on) => setIsOn(!on)}
        />
        <RawSwitch isChecked={isOn} isDisabled accessibilityLabel="Disabled, on" />
        <RawSwitch isChecked={!isOn} isDisabled accessibilityLabel="Disabled, off" size="medium" />
      </CatalogueRow>
      <CatalogueRow title="Tab bars">
        <TabBar tabs={TABS} activeTabId={tab} onTabPress={setTab} color={color} />
        <TabBar tabs={TABS} activeTabId={tab} onTabPress={setTab} isSmall />
      </CatalogueRow>
      {(['primary', 'secondary'] as const).map((look) => (
        <CatalogueRow key={look} title={`Tags, ${look}`}>
          {TONES.map((tone) => (
            <TagItem key={tone} variant={`${look}-${tone}`} label={tone} Icon={ClockIcon} color={color} />
          ))}
          <TagItem variant={`${look}-success`} size="medium" label="medium" Icon={ClockIcon} />
        </CatalogueRow>
      ))}
      <CatalogueRow title="Slider and progress">
        <View style={WIDE}>
          <Slider
            aria-label="Storage"
            minimumValue={0}
            maximumValue={2000}
            step={1}
            value={size}
            onValueChange={setSize}
          />
          <Slider aria-label="Disabled" value={0.3} enabled={false} />
        </View>
        <ProgressBar
          label="Storage used"
          progress={size / 20}
          color={color}
          showPercent
          containerStyle={WIDE}
        />
      </CatalogueRow>
      <CatalogueRow title="Badges">
        {[3, 120, 'new'].map((content) => (
          <View key={content} style={{ padding: 10 }}>
            <Badge content={content}>
              <BellIcon size={32} />
            </Badge>
          </View>
        ))}
      </CatalogueRow>
    </CatalogueSection>
  );
};
