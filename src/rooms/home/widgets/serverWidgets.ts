import { useRefreshes } from '@/common/page/useRefreshes';
import { FETCH_APP_WIDGET_DATA } from '@/core/store/actions/generalActionTypes';
import { useAppSelector } from '@/core/store/hooks';
import { requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { Author } from '@/core/store/state/lessons';

// What the service works out for everybody's home page.

interface ServerWidgets {
  readonly globalStatsSmall: {
    readonly nbrOfConnectedUsers?: number;
    readonly nbrOfTips?: number;
    readonly nbrOfLessons?: number;
  };
  /** In the order of their ranks. */
  readonly rankingSmall: readonly { readonly name?: string; readonly score?: number }[];
  readonly authorSmall: readonly (Author & { readonly lastCreatorDate?: string })[];
}

type ServerWidget = keyof ServerWidgets;

const PATHS: Readonly<Record<ServerWidget, string>> = {
  globalStatsSmall: 'global-stats-small',
  rankingSmall: 'ranking-small',
  authorSmall: 'author-small',
};

export const fetchWidgetData = (widgetName: ServerWidget) =>
  requestAction<ServerWidgets[ServerWidget]>(
    get(({ segment }) => [segment, 'widgets', PATHS[widgetName]]),
    FETCH_APP_WIDGET_DATA,
    { widgetName },
  );

/** Its place is kept while the first answer is on its way. */
export const isServerWidgetAwaited = ({ widgets }: AppState, name: ServerWidget): boolean =>
  Boolean(widgets[name]?.loading) && !widgets[name]?.hasFetchData;

/** What a widget shows. What is known stays while it is asked for anew. */
export const useServerWidget = <Name extends ServerWidget>(name: Name): ServerWidgets[Name] | undefined => {
  useRefreshes('homeFigures', name, () => [fetchWidgetData(name)]);
  return useAppSelector(({ widgets }) => widgets[name]?.data) as ServerWidgets[Name] | undefined;
};
