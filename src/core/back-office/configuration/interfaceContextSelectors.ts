import { getSkillsConfig } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import type { InterfaceContext } from '@/core/store/state/appContext';
import { memo } from '@/helpers/memo';
import type { BackOfficeState } from '../backOfficeState';
import {
  type Dashboard,
  getDefaultDashboard,
  getDefaultFilter,
  type StatisticsFilter,
} from './statisticsDefaults';

// What the pages of an administration remember. Without any, each gives what a new page begins with.

interface PageContext {
  readonly _activeDashboardId?: Id;
  readonly dashboards?: readonly Dashboard[];
  readonly _activeFilterId?: Id;
  readonly filters?: readonly StatisticsFilter[];
  readonly selection?: ReadonlySet<unknown>;
}

type Context = InterfaceContext | undefined;

const NO_CONTEXT: InterfaceContext = {};
const NO_SELECTION: ReadonlySet<unknown> = new Set();
const DEFAULT_ID = 'default';

export const selectInterfaceContext = ({ appContext }: AppState, contextKey: string): InterfaceContext =>
  appContext.interfaceState?.get(contextKey) ?? NO_CONTEXT;

const getPage = (state: AppState, contextKey: string, pageKey: string) =>
  selectInterfaceContext(state, contextKey)[pageKey] as PageContext | undefined;

export const getSearchValueForGroupList = (state: AppState, contextKey: string) =>
  selectInterfaceContext(state, contextKey).groups?.searchValue;
export const getSearchValueForUserList = (state: AppState, contextKey: string, suffix?: string) => {
  const list = selectInterfaceContext(state, contextKey)[suffix ? `usersList-${suffix}` : 'usersList'];
  return (list as InterfaceContext['groups'])?.searchValue;
};

// Statistics

export const getStatisticsDashboardInterfaceContext = (
  state: AppState,
  contextKey: string,
  pageKey: string,
): Dashboard => {
  const { dashboards, _activeDashboardId = DEFAULT_ID } = getPage(state, contextKey, pageKey) ?? {};
  return dashboards?.find(({ _id }) => _id === _activeDashboardId) ?? getDefaultDashboard();
};
/** All dashboards belong to the statistics, whichever context asks. */
export const getStatisticsAllDashboardInterfaceContext = (
  state: AppState,
  _contextKey: string,
  pageKey: string,
) => getPage(state, 'statistics', pageKey)?.dashboards;

export const getFilterFromInterfaceContext = (
  state: AppState,
  contextKey: string,
  pageKey: string,
): StatisticsFilter | undefined => {
  const { filters, _activeFilterId = DEFAULT_ID } = getPage(state, contextKey, pageKey) ?? {};
  const filter = filters?.find(({ _id }) => _id === _activeFilterId);
  return filter && getDefaultFilter(filter);
};
export const getAllFiltersFromInterfaceContext = (state: AppState, contextKey: string, pageKey: string) =>
  getPage(state, contextKey, pageKey)?.filters;
export {
  getAllFiltersFromInterfaceContext as getStatisticsAllFilterDashboardInterfaceContext,
  getFilterFromInterfaceContext as getFilterDashboardInterfaceContext,
};

// Reports

export const getReportConfig = (state: AppState, contextKey: string, reportName: string) =>
  selectInterfaceContext(state, contextKey).reports?.find(({ name }) => name === reportName);
export const getColumnsForReport = (state: AppState, contextKey: string, reportName: string) =>
  getReportConfig(state, contextKey, reportName)?.columns;

type Columns = NonNullable<NonNullable<InterfaceContext['reports']>[number]['columns']>;

/** The columns that hold what the organisation itself knows of its users. */
export const getPreparedColumns = memo(
  (
    columns: Columns | undefined,
    memberColumns: readonly { readonly attributeName?: string }[] | undefined,
  ): readonly string[] => {
    const names = new Set(memberColumns?.map(({ attributeName }) => attributeName));
    return (columns ?? []).flatMap(({ dataKey }) => (dataKey && names.has(dataKey) ? [dataKey] : []));
  },
);

export const getInterfaceContextSelectionForReport = (state: AppState, contextKey: string, pageKey: string) =>
  getPage(state, contextKey, pageKey)?.selection ?? NO_SELECTION;

// Lessons

const NO_FILTERS: NonNullable<InterfaceContext['lessonFilters']> = {};

export const getLessonFiltersInInterfaceData = (state: AppState, contextKey: string) =>
  selectInterfaceContext(state, contextKey).lessonFilters ?? NO_FILTERS;
export const getNbrOfActiveInterfaceLessonFilters = (state: AppState, contextKey: string): number =>
  Object.values(getLessonFiltersInInterfaceData(state, contextKey)).filter((chosen) => chosen.length > 0)
    .length;

// The configuration while it is edited

export const isConfigurationBlockModified = (context: Context, page: string, block: string): boolean =>
  Boolean(context?.modifications?.[page]?.modifiedBlocks?.[block]);
export const isConfigurationPageModified = (
  context: Context,
  page: string,
  pages?: readonly string[],
): boolean =>
  pages
    ? pages.some((name) => Object.keys(context?.modifications?.[name]?.modifiedBlocks ?? {}).length > 0)
    : Boolean(context?.modifications?.[page]);

type Path = readonly string[];

export const getConfigurationField = (context: Context, path: Path = [], defaultValue?: unknown): unknown =>
  path.reduce<unknown>(
    (value, key) =>
      typeof value === 'object' && value !== null && Object.hasOwn(value, key)
        ? (value as Readonly<Record<string, unknown>>)[key]
        : undefined,
    context?.config,
  ) ?? defaultValue;

export const isBlockModificationsClearable = (
  context: Context,
  paths: Readonly<Record<string, Path>> = {},
): boolean => Object.values(paths).every((path) => getConfigurationField(context, path) === undefined);

interface SkillLevel {
  readonly value: number;
}

/** The organisation's levels with those that are being edited laid over them. */
export const getConfigSkillLevels = (state: AppState): readonly SkillLevel[] => {
  const edited = getConfigurationField(selectInterfaceContext(state, 'configuration'), [
    'skillsConfig',
    'levels',
  ]) as readonly SkillLevel[] | undefined;
  const levels: readonly SkillLevel[] = [...(getSkillsConfig(state).levels ?? []), ...(edited ?? [])];
  return [...new Map(levels.map((level) => [level.value, level])).values()];
};

// On whose behalf

export const getFileStackActiveStatus = ({ appContext }: AppState) => appContext.fileStackActive;
export const getActingUserId = ({ appContext }: AppState) => appContext.actingUserId;
/** Whose contents are worked on: the account acted for, or the member's own. */
export const getOwnerId = (state: AppState): Id | undefined =>
  getActingUserId(state) ?? (state as Partial<BackOfficeState>).memberUserProfile?._id;
export const getActingUserGroupId = ({ appContext }: AppState) => appContext.actingUserGroupId;
export const getActingAuthorisationId = ({ appContext }: AppState) => appContext.actingAuthorisationId;
export const areInterfaceContextDataLoading = ({ appContext: { status } }: AppState): boolean =>
  !status || status === 'loading';
