/*
 * Fetches and saves the organisation's configuration, and edits the copy of it held in the state.
 * Most edits pass through setAt, which returns a changed copy, and updateConfigLocally, which puts
 * that copy into an action without a request. Edits that are saved at once go through
 * changeAndSave, which dispatches the local change and then the request. Changes to authorisation
 * templates read the current configuration from the state, while the other edits rely on the one
 * the caller passes. Group mapping actions describe a change and leave it to the reducer.
 */
import { noop } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  CREATE_AI_IMAGE_GENERATION_PRESET,
  CREATE_AI_IMAGE_GENERATION_STYLE,
  CREATE_MEMBER_CONFIG,
  FETCH_MEMBER_CONFIG,
  UPDATE_AI_IMAGE_GENERATION_PRESETS,
  UPDATE_AI_IMAGE_GENERATION_STYLES,
  UPDATE_CONFIG_LOCALY,
  UPDATE_MEMBER_CONFIG,
} from '@/core/store/actions/generalActionTypes';
import {
  ADD_GROUP_MAPPING_CASE,
  ADD_GROUP_MAPPING_CASE_CONDITION,
  FETCH_MEMBER_OPTIONS,
  GENERATE_SCIM_TOKEN,
  LAUNCH_VECTORIZATION,
  REMOVE_GROUP_MAPPING_CASE,
  REMOVE_GROUP_MAPPING_CASE_CONDITION,
  UPDATE_GROUP_MAPPING_CASE,
  UPDATE_GROUP_MAPPING_CASE_CONDITION_FIELD,
  UPDATE_GROUP_MAPPING_CASE_CONDITION_VALUES,
} from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import type { AppAction, Thunk } from '@/core/store/types';
import type { BackOfficeState } from '../backOfficeState';
import { getMemberConfig } from '../configuration/configReaders';
import type {
  AuthorisationTemplate,
  ConfigData,
  ExternalSource,
  GroupMappingCase,
} from '../configuration/configRecords';
import {
  createDefaultGroupMappingCaseCondition,
  createGroupMappingCaseFromGroupId,
} from '../configuration/configurationFactories';
import { getExternalSourceIndex } from '../configuration/integrations';
import type { AuthorisationProfile } from '../rights/authorisationRecords';
import { memberUrl } from './memberUrl';

// The organisation's configuration: fetched, edited as a working copy, and saved whole.

const ME = ['config', 'me'] as const;
/**
 * The body is passed on as it is, so callers decide which fields are sent.
 */
const imageConfig = (name: string, body: unknown): UrlBuilder =>
  memberUrl('POST', ['config', 'image-ai-config', name], { body });

export const memberConfigUrl = (): UrlBuilder => memberUrl('GET', ME);
export const fetchConfig = () => requestAction(memberConfigUrl(), FETCH_MEMBER_CONFIG);

// The service creates by PUT and updates by POST here.
export const updateMemberConfigUrl = (config: ConfigData): UrlBuilder =>
  memberUrl('PUT', ME, { body: config });
/**
 * The names of the address builders cross over: creating uses updateMemberConfigUrl for its PUT,
 * and updateConfig uses createMemberConfigUrl for its POST.
 */
export const createConfig = (config: ConfigData) =>
  requestAction(updateMemberConfigUrl(config), CREATE_MEMBER_CONFIG);
export const createMemberConfigUrl = (config: ConfigData): UrlBuilder =>
  memberUrl('POST', ME, { body: config });
/**
 * The configuration goes into the action as well as the body, unlike in createConfig.
 */
export const updateConfig = (config: ConfigData) =>
  requestAction(createMemberConfigUrl(config), UPDATE_MEMBER_CONFIG, config);

export const generateScimBearerTokenUrl = (): UrlBuilder =>
  memberUrl('POST', ['config', 'scim-bearer-token']);
export const generateScimBearerToken = () => requestAction(generateScimBearerTokenUrl(), GENERATE_SCIM_TOKEN);
export const launchVectorizationUrl = (): UrlBuilder => memberUrl('POST', ['config', 'launch-vectorization']);
export const launchVectorization = () => requestAction(launchVectorizationUrl(), LAUNCH_VECTORIZATION);

export const getOptions = (): UrlBuilder => memberUrl('GET', ['me', 'options']);
export const fetchOptions = () => requestAction(getOptions(), FETCH_MEMBER_OPTIONS);

// Pictures that are generated

interface ImagePreset {
  readonly id: string;
  readonly name?: string;
  readonly imageGenerationStyleId?: string;
  readonly colorPaletteHex?: unknown;
  readonly isDefault?: boolean;
  readonly isEditing?: boolean;
}
interface ImageStyle {
  readonly id: string;
  readonly name?: string;
  readonly hint?: string;
  readonly coverImageUrl?: string;
}

/**
 * Picks the known fields, so other properties on a wider object don't reach the service.
 */
export const createAiImageGenerationPresetUrl = ({
  id,
  name,
  imageGenerationStyleId,
  colorPaletteHex,
  isDefault,
  isEditing,
}: ImagePreset): UrlBuilder =>
  imageConfig('create-image-generation-preset', {
    id,
    name,
    imageGenerationStyleId,
    colorPaletteHex,
    isDefault,
    isEditing,
  });
export const createAiImageGenerationPreset = (preset: ImagePreset) =>
  requestAction(createAiImageGenerationPresetUrl(preset), CREATE_AI_IMAGE_GENERATION_PRESET);
/**
 * Sends the list as given, without picking fields from each preset as the creation does.
 */
export const updateAiImageGenerationPresetsUrl = (presets: readonly ImagePreset[]): UrlBuilder =>
  imageConfig('update-image-generation-presets', { newImageGenerationPresets: presets });
export const updateAiImageGenerationPresets = (presets: readonly ImagePreset[]) =>
  requestAction(updateAiImageGenerationPresetsUrl(presets), UPDATE_AI_IMAGE_GENERATION_PRESETS);
export const createAiImageGenerationStyleUrl = ({ id, name, hint, coverImageUrl }: ImageStyle): UrlBuilder =>
  imageConfig('create-image-generation-style', { id, name, hint, coverImageUrl });
export const createAiImageGenerationStyle = (style: ImageStyle) =>
  requestAction(createAiImageGenerationStyleUrl(style), CREATE_AI_IMAGE_GENERATION_STYLE);
/**
 * Like the presets, the styles are sent unchanged as one list under a single key.
 */
export const updateAiImageGenerationStylesUrl = (styles: readonly ImageStyle[]): UrlBuilder =>
  imageConfig('update-image-generation-styles', { newImageGenerationStyles: styles });
export const updateAiImageGenerationStyles = (styles: readonly ImageStyle[]) =>
  requestAction(updateAiImageGenerationStylesUrl(styles), UPDATE_AI_IMAGE_GENERATION_STYLES);

// Edits of the working copy

export const updateConfigLocally = (config: ConfigData): AppAction => ({
  type: UPDATE_CONFIG_LOCALY,
  config,
});

type Path = readonly string[];

/** Records that are missing on the way are made; a list on the way stays a list. */
const setAt = (record: unknown, [key, ...rest]: Path, value: unknown): unknown => {
  // The end of the path: the value takes the place of whatever stood here, undefined included.
  if (key === undefined) return value;
  const known = (record ?? {}) as Readonly<Record<string, unknown>>;
  // Object.hasOwn keeps inherited names such as `constructor` from being read as existing records.
  // A missing key continues with undefined, from which the next step makes an empty record.
  const inner = setAt(Object.hasOwn(known, key) ? known[key] : undefined, rest, value);
  // Copies the levels along the path and shares the rest. With the path a, b and the value 5, `{a:
  // {b: 1, c: 2}}` becomes `{a: {b: 5, c: 2}}`, and the original keeps its 1. Lists are copied
  // separately, since an object spread would turn them into plain records.
  return Array.isArray(known) ? Object.assign([...known], { [key]: inner }) : { ...known, [key]: inner };
};

/**
 * Works for any path, not just colours; the setters below are built on it.
 */
export const changeColor = (config: ConfigData, path: Path, value: unknown): AppAction =>
  updateConfigLocally(setAt(config, path, value) as ConfigData);

/**
 * Fixes the path first and returns the setter, which then takes a configuration and a value.
 */
const edit =
  <Value>(...path: Path) =>
  (config: ConfigData, value: Value): AppAction =>
    changeColor(config, path, value);

/**
 * This setter and those after it change the working copy alone. Nothing is sent until updateConfig
 * is dispatched with the result, and each one starts from the configuration it is given, so
 * several edits must be chained.
 */
export const updateLrsUrl = edit<string>('lrsConfig', 'lrsUrl');
export const updateLrsLogin = edit<string>('lrsConfig', 'lrsLogin');
export const updateLrsSecret = edit<string>('lrsConfig', 'lrsSecret');
export const updateSupportEmail = edit<string>('support', 'email');
export const updateSharingPolicy = edit<string>('content', 'internalSharingPolicy');
export const updateDataMapping = edit<unknown>('customLogin', 'dataMapping');
export const updateGroupMapping = edit<readonly GroupMappingCase[]>('customLogin', 'groupMappings');
export const updateLoginConfig = edit<unknown>('customLogin', 'infos');
export const updateWbtInfos = edit<unknown>('customLogin', 'wbtInfos');
/**
 * Three levels deep: a missing customLogin or google record is made on the way.
 */
export const updateApiKey = edit<string>('customLogin', 'google', 'apiKey');
export const updateLangConfig = edit<string>('locale');
/**
 * An empty or missing mode is stored as `default`, so the type is never left blank.
 */
export const updateLoginMode = (config: ConfigData, mode?: string): AppAction =>
  changeColor(config, ['customLogin', 'type'], mode || 'default');

/**
 * Makes a setter for one field of a mapping. With the field `sources`, index 0 and no type given,
 * the value lands in `mappings[0].lesson.data.sources` of the named source.
 */
const editMapping =
  (field: string) =>
  (
    config: ConfigData,
    sourceName: string,
    mappingIndex: number,
    mappingType = 'lesson',
    value?: unknown,
  ): AppAction => {
    const index = getExternalSourceIndex(config, sourceName);
    // A source that isn't there can't be edited: the copy stays as it is.
    const sources = config.integration?.lessonExtDataSources?.map((source, position): ExternalSource => {
      // The other sources are passed on as the same objects.
      if (position !== index) return source;
      // The list is copied before the assignment below, which would otherwise change the
      // configuration already in the state.
      const mappings = [...(source.mappings ?? [])];
      // If there is no mapping at this index yet, setAt makes one with just this field.
      mappings[mappingIndex] = setAt(
        mappings[mappingIndex],
        [mappingType, 'data', field],
        value,
      ) as (typeof mappings)[number];
      return { ...source, mappings };
    });
    // Without a list of sources the configuration is sent on unchanged, and no integration record
    // is made for it.
    return updateConfigLocally(
      sources ? (setAt(config, ['integration', 'lessonExtDataSources'], sources) as ConfigData) : config,
    );
  };

export const editSourceMappingForExternalSource = editMapping('sources');
export const editDestinationMappingForExternalSource = editMapping('destination');
export const editValueInterpolationForExternalSource = editMapping('valueInterpolation');

/**
 * Tells two absences apart: false if there is no data source, undefined if the source has no such
 * mapping or value.
 */
export const getValueInterpolationForMappingType = ({
  dataSource,
  mappingType,
  index,
}: {
  readonly dataSource?: ExternalSource | null;
  readonly mappingType: string;
  readonly index: number;
}): unknown => (dataSource ? dataSource.mappings?.[index]?.[mappingType]?.data?.valueInterpolation : false);

// Edits that are saved at once

const changeAndSave =
  (config: ConfigData): RequestThunk<unknown> =>
  (dispatch) => {
    // The local change comes first, so that it doesn't wait for the service's answer.
    dispatch(updateConfigLocally(config));
    // The result of the request is returned, so the caller can subscribe and learn whether saving
    // worked.
    return dispatch(updateConfig(config));
  };

const changeAndForget =
  (config: ConfigData): Thunk =>
  (dispatch) => {
    // Nobody else holds this observable, so it is subscribed to here. The empty error handler
    // keeps RxJS from reporting a failed save as an uncaught error.
    dispatch(changeAndSave(config)).subscribe({ error: noop });
  };

/**
 * Changes homeConfig alone and makes the design record if it is missing, whereas
 * updateDesignConfig replaces the design whole.
 */
export const updateHomeConfig = (config: ConfigData, homeConfig: unknown): Thunk =>
  changeAndForget(setAt(config, ['design', 'homeConfig'], homeConfig) as ConfigData);
export const updateDesignConfig = (config: ConfigData, design: ConfigData['design']): Thunk =>
  changeAndForget({ ...config, design });

export const updateMenuItemConditionConfig = ({
  config,
  updatedConditions,
  menuItemIndex,
}: {
  readonly config: ConfigData;
  /**
   * Replaces the item's whole list of conditions; nothing is merged with the earlier ones.
   */
  readonly updatedConditions: readonly unknown[];
  readonly menuItemIndex: number;
}): RequestThunk<unknown> => {
  const menuItems = config.design?.menuItems;
  // If there is no item at the index, the configuration stays as it is but is still dispatched and
  // saved. Otherwise one item is replaced by a copy and its neighbours are kept.
  return changeAndSave(
    menuItems?.[menuItemIndex]
      ? {
          ...config,
          design: {
            ...config.design,
            menuItems: menuItems.map((item, index) =>
              index === menuItemIndex ? { ...item, isVisibleConditions: updatedConditions } : item,
            ),
          },
        }
      : config,
  );
};

// Authorisation templates

interface TemplateDraft extends AuthorisationProfile {
  readonly name: string;
}

/**
 * Keeps the four rights and drops anything else a draft carries. All four keys are present in the
 * result, even if their values are undefined.
 */
const pickRights = ({
  diffusionRights,
  editionRights,
  animationRights,
  statisticsRights,
}: AuthorisationProfile): AuthorisationProfile => ({
  diffusionRights,
  editionRights,
  animationRights,
  statisticsRights,
});

type Templates = readonly AuthorisationTemplate[];

/**
 * Shared by the template actions: `change` gets the current list and returns the new one, and the
 * whole configuration is then saved.
 */
const changeTemplates =
  (change: (templates: Templates) => Templates): RequestThunk<unknown> =>
  (dispatch, getState) => {
    // Read when the thunk runs, not when it is created, so two changes in a row build on what the
    // state holds by then.
    const config = getMemberConfig(getState() as BackOfficeState);
    // A configuration without templates starts from an empty list, so `change` needs no check of
    // its own.
    const templates = change(config.authorisationConfig?.templates ?? []);
    return dispatch(
      changeAndSave({ ...config, authorisationConfig: { ...config.authorisationConfig, templates } }),
    );
  };

/**
 * The new template goes to the end, and its name isn't compared with those already there.
 */
export const addToAuthorisationTemplates = ({ name, ...rights }: TemplateDraft) =>
  changeTemplates((templates) => [...templates, { name, authorisation: pickRights(rights) }]);

/** The first template of that name, and no other. */
export const updateToAuthorisationTemplates = ({
  name,
  previousName,
  ...rights
}: TemplateDraft & { readonly previousName?: string }) =>
  changeTemplates((templates) => {
    // When renaming, the template is looked up by previousName: from `A` to `B`, it is `A` that
    // must be found. If nothing fits, the index is -1 and the templates are saved unchanged.
    const changed = templates.findIndex((template) => template.name === (previousName || name));
    // The picked rights come last, so a right that the draft leaves out becomes undefined instead
    // of keeping its old value. Other fields of the authorisation survive.
    return templates.map((template, index) =>
      index === changed
        ? { ...template, name, authorisation: { ...template.authorisation, ...pickRights(rights) } }
        : template,
    );
  });
/**
 * Removes all templates with the name, whereas an update touches the first.
 */
export const removeFromAuthorisationTemplates = ({ name }: { readonly name: string }) =>
  changeTemplates((templates) => templates.filter((template) => template.name !== name));
/**
 * `Editors` is added as `copy-Editors`, and the original stays as it was.
 */
export const duplicateAuthorisationTemplates = (draft: TemplateDraft) =>
  addToAuthorisationTemplates({ ...draft, name: `copy-${draft.name}` });

// By which conditions people join a group

type MaybeCase = GroupMappingCase | null | undefined;
/**
 * A group without a case gets a new one here, so the actions that use this carry a complete case.
 */
const caseOr = (mapping: MaybeCase, groupId: Id): GroupMappingCase =>
  mapping ?? createGroupMappingCaseFromGroupId(groupId);

export const addGroupMappingsCase = (groupId: Id): AppAction => ({
  type: ADD_GROUP_MAPPING_CASE,
  payload: { case: createGroupMappingCaseFromGroupId(groupId) },
});
export const removeGroupMappingsCase = (caseId: Id): AppAction => ({
  type: REMOVE_GROUP_MAPPING_CASE,
  payload: { caseId },
});
export const updateGroupMappingsCase = (mapping: GroupMappingCase): AppAction => ({
  type: UPDATE_GROUP_MAPPING_CASE,
  payload: { case: mapping },
});
/**
 * The case travels with the new condition, so a first condition can be added before the group has
 * a case.
 */
export const addGroupMappingsCaseCondition = (mapping: MaybeCase, groupId: Id): AppAction => ({
  type: ADD_GROUP_MAPPING_CASE_CONDITION,
  payload: { condition: createDefaultGroupMappingCaseCondition(), case: caseOr(mapping, groupId) },
});
/**
 * The condition is named by its position, so the index must refer to the list as the state holds
 * it.
 */
export const removeGroupMappingsCaseCondition = (caseId: Id, conditionIndex: number): AppAction => ({
  type: REMOVE_GROUP_MAPPING_CASE_CONDITION,
  payload: { caseId, conditionIndex },
});

/**
 * Fixes the action type and returns the creator. The two below share the same payload and differ
 * just in what `value` replaces, a field or the values.
 */
const updateCondition =
  (type: string) =>
  (groupId: Id, mapping: MaybeCase, conditionIndex: number, value: unknown): AppAction => ({
    type,
    payload: { case: caseOr(mapping, groupId), conditionIndex, value },
  });
export const updateGroupMappingsCaseConditionField = updateCondition(
  UPDATE_GROUP_MAPPING_CASE_CONDITION_FIELD,
);
export const updateGroupMappingsCaseConditionValues = updateCondition(
  UPDATE_GROUP_MAPPING_CASE_CONDITION_VALUES,
);
