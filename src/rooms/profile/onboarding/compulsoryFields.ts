import type { FieldDefinition, MemberConfig } from '@/core/model/records/organisation';

type CompulsoryFields = MemberConfig['compulsoryFieldsInfos'];

/** What the organisation wants to know of everybody, as the fields of a form. */
export const toFieldDefinitions = (compulsoryFields: CompulsoryFields = []): readonly FieldDefinition[] =>
  compulsoryFields.flatMap((entry) => {
    if (!entry) return [];
    const { name, label, description, type = 'string', userInput, displayConditions, values } = entry;
    return {
      fieldDefinitionName: name,
      label,
      description,
      type,
      defaultValue: userInput,
      displayConditions,
      possibleValues: values,
      required: true,
    };
  });
