/*
 * Shows date pickers, time pickers, text areas and accordions in one section. The four time
 * pickers share one time and the three text areas one text, so a change in one of them shows in
 * its neighbours too.
 */
import { useState } from 'react';
import { Accordion } from '@/design-system/controls/Accordion';
import { DatePicker } from '@/design-system/dates/DatePicker';
import { TimePicker } from '@/design-system/dates/TimePicker';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TextArea } from '@/design-system/inputs/TextArea';
import { Body } from '@/design-system/typography/Body';
import { CatalogueRow, CatalogueSection } from '@/shell/catalogue/CatalogueSection';

const SIZES = ['large', 'medium', 'small'] as const;
/**
 * Months count from 0, so the range runs from 1 January 2018 to 31 December 2035, in local time.
 */
const BOUNDS = { minDate: new Date(2018, 0, 1), maxDate: new Date(2035, 11, 31), locale: 'en' } as const;

export const DatesSection = () => {
  // Read by the first accordion only; the disabled one is held closed, with a handler that does
  // nothing.
  const [isExpanded, setIsExpanded] = useState(false);
  // The line break gives the areas two lines to show. The text has 33 characters of the 200
  // allowed.
  const [text, setText] = useState('Check the forks.\nThen the brakes.');
  // The setter is itself the handler, so what a picker reports replaces the whole object and is
  // not merged into it. No period is set at the start, not even for the picker with twelve hours.
  const [time, setTime] = useState<{ hours?: number; minutes?: number; period?: string }>({
    hours: 8,
    minutes: 30,
  });
  return (
    <CatalogueSection title="Dates and long texts">
      <CatalogueRow title="Days">
        <DatePicker {...BOUNDS} label="One day" currentDate={new Date()} />
        <DatePicker {...BOUNDS} mode="range" label="Several days" />
      </CatalogueRow>
      <CatalogueRow title="Time">
        {SIZES.map((size) => (
          <TimePicker key={size} {...time} size={size} label={size} onChange={setTime} />
        ))}
        <TimePicker {...time} format={12} label="Twelve hours" onChange={setTime} />
      </CatalogueRow>
      <CatalogueRow title="Several lines">
        {SIZES.map((size) => (
          <TextArea
            key={size}
            size={size}
            label={size}
            value={text}
            onChange={setText}
            maxLength={200}
            containerStyle={{ flexGrow: 1, flexBasis: 250 }}
          />
        ))}
      </CatalogueRow>
      <CatalogueRow title="Accordion">
        <Accordion
          isExpanded={isExpanded}
          onToggle={() => setIsExpanded(!isExpanded)}
          Icon={ClockIcon}
          title="Opening hours"
          description="This week"
        >
          <Body type="regular-2">Monday to Friday, 8 to 18 h</Body>
        </Accordion>
        <Accordion isExpanded={false} isDisabled onToggle={() => {}} title="Disabled" />
      </CatalogueRow>
    </CatalogueSection>
  );
};
